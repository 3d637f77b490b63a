using System.Security.Cryptography;
using System.Text;

namespace LumoGame;

public static class CryptoUtils
{
    /// <summary>40 digits that name a text or file; no protection against forgery.</summary>
    public static string Sha1(string value) => Sha1(Encoding.UTF8.GetBytes(value));

    public static string Sha1(byte[] value) => Convert.ToHexStringLower(SHA1.HashData(value));
}

/// <summary>32 digits that tell whether a file has changed.</summary>
public static class BuildMD5
{
    public static string BuildFileMd5(string filename)
    {
        using var file = File.OpenRead(filename);
        return FormatMD5(MD5.HashData(file));
    }

    public static string FormatMD5(byte[] bytes) => Convert.ToHexStringLower(bytes);
}

/// <summary>Texts inside addresses.</summary>
[StandsReady]
public static class WebUtility
{
    public static string EscapeString(string stringToEscape) => Uri.EscapeDataString(stringToEscape);

    public static string UnescapeString(string stringToUnescape) => Uri.UnescapeDataString(stringToUnescape);
}
