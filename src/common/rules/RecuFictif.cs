namespace Pellomar.Common;

/// <summary>The receipts of the play-money store. Anybody can write one, so only a server that gives its goods away takes them.</summary>
public static class RecuFictif
{
    public static string Pour(string produit, string transaction) => $"play-money:{produit}:{transaction}";
}
