using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The language and the country that the player has chosen for her system.</summary>
internal static unsafe class SystemLocale
{
    public static void Tell(App app)
    {
        using var locales = SDL_GetPreferredLocales();
        if (locales is not { Count: > 0 }) return;
        var first = locales[0];
        var country = Marshal.PtrToStringUTF8((nint)first.country) ?? "";
        var language = Marshal.PtrToStringUTF8((nint)first.language);
        app.SystemLanguage = $"{language}-{country}".TrimEnd('-');
        // Some systems name the script first: "Hant-TW".
        app.Region = country.Split('-', '_')[^1];
    }
}
