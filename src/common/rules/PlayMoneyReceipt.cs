namespace Pellomar.Common;

/// <summary>The receipts of the play-money store. Anybody can write one, so only a server that gives its goods away takes them.</summary>
public static class PlayMoneyReceipt
{
    public static string For(string product, string transaction) => $"play-money:{product}:{transaction}";
}
