/*
 * Builds the island's top bar and slides it in and out. The component creates its own element and
 * adds itself to it, so the page reaches the bar through Owner. It starts hidden; Show slides it
 * in and refreshes it at once, and after that each update copies changed figures from the models.
 * Other code can ask for a refresh through the static UpdateInfos, which does nothing while no bar
 * exists.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Island;

/// <summary>The island's own bar at the top: chillies, wands and gems.</summary>
public sealed class HeaderIleAuxChampis : Component
{
    public const float Hauteur = 140;

    private const float dehors = 200 * Theme.Unite;

    private readonly Grenier grenier = new(470);
    private readonly Compteur NbBaguettes = new(Icones.Baguette, 230) { Valeur = 0 };
    private readonly Compteur NbGem =
        new(Icones.Gemme, 270, ModelPaiements.magasin_fictif ? HomeHeader.OpenBoutiqueGems : null) { Valeur = 0 };

    public HeaderIleAuxChampis()
    {
        // The bar grows by the screen's unsafe top strip, while its content keeps to the lower
        // 140.
        var encoche = AspectUtility.SafeZoneTop * Theme.Unite;
        new Element("en-tete-ile") { Anchors = Anchors.AlongTop, Pivot = Align.Top, Height = Hauteur + encoche }.Avec(
            new Image("cadres/barre-haut") { Fill = Fill.Sliced }.FillParent(bottom: -31),
            Disposition.Zone(Theme.LargeurPage + Theme.Marge, Hauteur).A(Align.Bottom, 0, 2).Avec(
                grenier.A(Align.Left), NbBaguettes.A(Align.Center, 102), NbGem.A(Align.Right))).Add(this);
        // Needs the Owner that the Add above provides.
        Hide(animated: false);
    }

    public static HeaderIleAuxChampis? Instance { get; private set; }

    public static void UpdateInfos() => Instance?.Rafraichir();

    public void Show(bool animated)
    {
        Glisser(0, animated);
        Rafraichir();
    }

    public void Hide(bool animated) => Glisser(dehors, animated);

    protected override void OnCreate() => Instance = this;

    protected override void OnUpdate() => Rafraichir();

    protected override void OnDestroy()
    {
        // A newer bar may have registered already; the old one must not clear it.
        if (Instance == this) Instance = null;
    }

    private void Glisser(float y, bool animated)
    {
        // Stops a slide still under way, which would pull against the new position.
        Owner.KillTweens();
        if (animated) Owner.MoveYTo(y, 0.2f, Ease.OutQuad);
        else Owner.Y = y;
    }

    private void Rafraichir()
    {
        grenier.Rafraichir();
        if (NbGem.Valeur != ModelJoueur.gem) NbGem.Valeur = ModelJoueur.gem;
        if (NbBaguettes.Valeur != ModelJoueur.magic_point) NbBaguettes.Valeur = ModelJoueur.magic_point;
    }
}
