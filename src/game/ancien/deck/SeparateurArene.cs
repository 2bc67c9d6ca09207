using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Game.Ancien;

/// <summary>A shelf across the collection, with the sign of the arena where the cards under it are found.</summary>
public sealed class SeparateurArene : Element
{
    private readonly Etiquette texte = Etiquette.Bois("");

    public SeparateurArene() : base("separateur") => this.Avec(Cadres.Planche(Theme.LargeurPage, hauteur: 40), texte);

    public SeparateurArene SetArene(int arene)
    {
        texte.Texte = Textes.AreneX.Avec("x", arene);
        return this;
    }
}
