using Pellomar.Game.Match.Flow;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>The stars of one side. A new one lights up when the star that flies from the fallen tower arrives.</summary>
public sealed class EtoilesGagnees : Component
{
    /// <summary>From the fall of a tower until its star is in its place.</summary>
    private const float Vol = StarFromFruit.DelaiAvantdeBouger + StarFromFruit.TempsObjectif;

    private int vues;

    public required bool Moi { get; init; }

    /// <summary>The first to be won first.</summary>
    public required Image[] Etoiles { get; init; }

    protected override void OnUpdate() => UpdateUIStars(Math.Clamp(PartieController.Etoiles(Moi), 0, Etoiles.Length));

    private void UpdateUIStars(int gagnees)
    {
        for (; vues < gagnees; vues++) After(Vol, Allumer(Etoiles[vues]));
        vues = gagnees;
    }

    private static Action Allumer(Image etoile) => () =>
    {
        etoile.Source = "ui/etoile";
        etoile.Sursauter(1.7f);
    };
}
