using Pellomar.Game.Models;

namespace Pellomar.Game.Home;

/// <summary>Stands in the place of a page that no room has brought.</summary>
internal sealed class PageFermee : AbsPageHomeSprite
{
    public PageFermee(int numero) : base(numero) => Zone.Avec(
        Etiquette.Enseigne(ModelTexte.GetTexte(ModelTexte.NAVIGATION_HOME_TITRES[numero])).A(Align.Center, 0, 380),
        Etats.Verrou(Textes.PageAVenir));

    public override void UpdatePage(bool changed) { }
}
