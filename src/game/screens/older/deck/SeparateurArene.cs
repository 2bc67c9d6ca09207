using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Game.Older;

/// <summary>A shelf across the collection, with the sign of the arena where the cards under it are found.</summary>
public sealed class SeparateurArene : Element
{
    private readonly TextPlate texte = TextPlate.Wood("");

    public SeparateurArene() : base("separator") => this.With(Frames.Plank(Theme.PageWidth, height: 40), texte);

    public SeparateurArene SetArene(int arene)
    {
        texte.Text = Texts.ArenaX.With("x", arene);
        return this;
    }
}
