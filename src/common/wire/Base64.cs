using System.Text;

namespace Pellomar.Common;

public static class Base64
{
    /// <summary>The standard encoding of the text's UTF-8 bytes: despite its name it hides nothing.</summary>
    public static string Encrypt(string texte) => Convert.ToBase64String(Encoding.UTF8.GetBytes(texte));
}
