/*
 * Builds the scene for pointer tests and gives them Ajouter to place a sprite with its collider.
 * The gates belong to MyClickRaycaster and outlive a Stage, so the constructor opens them and
 * Dispose closes them.
 */
using Pellomar.Game.Ui;

namespace Pellomar.Tests.Game.Ui;

/// <summary>A world under a pointer, all gates open; a hundred pixels are one unit, and (540, 960) is the middle.</summary>
public abstract class SousLePointeur : IDisposable
{
    protected SousLePointeur()
    {
        Portes(true);
        // Padding is reset here and not in Dispose, so a derived test may leave it changed.
        MyClickRaycaster.IgnorePadding = false;
        MyClickRaycaster.SetPadding(0, 0);
        Stage.Add(new Camera { ViewHeight = 19.2f });
        Stage.Add(new SceneObject("rayon") { new MyClickRaycaster() });
    }

    protected Stage Stage { get; } = new();

    public void Dispose()
    {
        Stage.Dispose();
        Portes(false);
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// A smaller z lies nearer the camera.
    /// </summary>
    protected SceneObject Ajouter(Component sprite, Vector2 taille, float z = 0) =>
        Stage.Add(new SceneObject("sprite") { Position3 = new(0, 0, z), Contents = { new Collider(taille.X, taille.Y), sprite } });

    private static void Portes(bool ouvertes) =>
        (MyClickRaycaster.Enabled, MyClickRaycaster.EnabledOverlay, MyClickRaycaster.EnabledOverlayTransparent,
            MyClickRaycaster.EnabledHomeCombat, MyClickRaycaster.EnabledIFrame) =
        (ouvertes, ouvertes, ouvertes, ouvertes, ouvertes);
}
