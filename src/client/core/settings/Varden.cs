using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Xml;
using System.Xml.Serialization;

namespace zub;

/// <summary>Reads and writes setting files in XML, also enciphered, and in JSON.</summary>
public static class Varden
{
    private static readonly JsonSerializerOptions fields = new() { IncludeFields = true };

    /// <summary>Writes a plain XML file.</summary>
    public static void CreateXml<T>(string fileName, T value)
    {
        using var file = new StreamWriter(fileName, false, new UTF8Encoding(false));
        new XmlSerializer(typeof(T)).Serialize(file, value);
    }

    /// <summary>Reads an XML file that is enciphered and then written as Base64.</summary>
    public static T? LoadXml<T>(string path)
    {
        using var cipher = Aes.Create();
        cipher.Key = Encoding.UTF8.GetBytes(Deployment.Text("settingFileKey"));
        var xml = Encoding.UTF8.GetString(cipher.DecryptEcb(Convert.FromBase64String(File.ReadAllText(path)), PaddingMode.PKCS7));
        if (xml == "") return default;
        using var reader = XmlReader.Create(new StringReader(xml), new XmlReaderSettings { XmlResolver = null });
        return (T?)new XmlSerializer(typeof(T)).Deserialize(reader);
    }

    public static void ToJson<T>(string path, T value) => File.WriteAllText(path, JsonSerializer.Serialize(value, fields) + "\n");

    public static T? ToObject<T>(string path) => JsonSerializer.Deserialize<T>(File.ReadAllText(path), fields);
}
