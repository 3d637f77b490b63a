using System.Security.Cryptography;
using System.Text;

namespace LumoGame;

public sealed class PackSettings
{
    /// <summary>The key that the packs' signatures fit, in base 64. Without one no pack is taken.</summary>
    public string PublicKey = "";
}

/// <summary>Tells the packs of the game's makers from those that somebody else has put on the way.</summary>
public static class PackSignature
{
    /// <summary>Name and version belong to it, so that no old pack comes back as a new one.</summary>
    public static byte[] SignedText(ResBundleInfo pack, ReadOnlySpan<byte> hash) =>
        Encoding.UTF8.GetBytes($"{pack.Name} {pack.version} {Convert.ToHexStringLower(hash)}");

    public static bool Fits(ResBundleInfo pack, string file)
    {
        try
        {
            using var content = File.OpenRead(file);
            using var key = ECDsa.Create();
            key.ImportSubjectPublicKeyInfo(Convert.FromBase64String(ServiceSettings.Current.Packs.PublicKey), out _);
            return key.VerifyData(SignedText(pack, SHA256.HashData(content)),
                Convert.FromBase64String(pack.resource_signature), HashAlgorithmName.SHA256,
                DSASignatureFormat.Rfc3279DerSequence);
        }
        catch (Exception e) when (e is IOException or FormatException or CryptographicException)
        {
            return false;
        }
    }
}
