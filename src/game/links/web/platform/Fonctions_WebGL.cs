namespace Pellomar.Game.Web;

/// <summary>The place of a browser's bridge in a scene. No browser runs this game, so its object goes as soon as it is made.</summary>
public sealed class Fonctions_WebGL : Component
{
    protected override void OnCreate() => Owner.Destroy();
}
