using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The language and the country that the player has chosen for her system.</summary>
public static unsafe class SystemLocale
{
    /// <summary>See <see cref="App.SystemLanguage"/> and <see cref="App.Region"/>.</summary>
    public static (string Language, string Region) Read()
    {
        using var locales = SDL_GetPreferredLocales();
        if (locales is not { Count: > 0 }) return ("", "");
        var first = locales[0];
        var country = Marshal.PtrToStringUTF8((nint)first.country) ?? "";
        var language = Marshal.PtrToStringUTF8((nint)first.language);
        // Some systems name the script first: "Hant-TW".
        return ($"{language}-{country}".TrimEnd('-'), country.Split('-', '_')[^1]);
    }
}
