using System.Text;
using Engine;
using zub.game.model;
using zub.util;

/// <summary>Reads texts that came with the application enciphered.</summary>
public sealed class ResourceLoader
{
    private static ResourceLoader? instance;

    private readonly RC4Crypto reader = new();

    private ResourceLoader() => reader.Init(GameConfig.key);

    public static ResourceLoader Instance => instance ??= new ResourceLoader();

    public string LoadConfig(string fileName)
    {
        var text = BuiltIn.Load<TextAsset>(fileName) ?? throw new FileNotFoundException("There is no packaged text " + fileName);
        var bytes = text.Bytes.ToArray();
        reader.EncryptEx(bytes, 0, bytes.Length);
        return Encoding.UTF8.GetString(bytes);
    }

    /// <summary>Enciphers a plain file, and deciphers an enciphered one.</summary>
    public void EncryptoConfig(string srcf, string destf)
    {
        var bytes = File.ReadAllBytes(srcf);
        reader.EncryptEx(bytes, 0, bytes.Length);
        File.WriteAllBytes(destf, bytes);
    }
}
