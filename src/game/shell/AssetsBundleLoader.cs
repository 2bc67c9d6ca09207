namespace Pellomar.Game;

public static class AssetsBundleLoader
{
    public static void TchouTchou() { }
}
