using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>
/// The first time that a player may see through the opponent, it says so on the drawer, until it is touched or the match ends.
/// </summary>
public sealed class PanneauEspion : Element
{
    private Action? ensuite;

    public PanneauEspion() : base("espion")
    {
        Add(new Label(Textes.EspionTitre, 25) { Y = 12, Width = 264 });
        Add(new Label(Textes.EspionTexte, 17) { Y = -19, Width = 268 });
        Add(Boutons.Clic(FadeOutSpy));
        Active = false;
    }

    public void Montrer(Action puis)
    {
        ensuite = puis;
        Active = true;
        Look.Alpha = 0;
        this.FadeAllTo(1, 0.2f);
    }

    public void FadeOutSpy()
    {
        if (ensuite is null) return;

        ensuite();
        ensuite = null;
        this.FadeAllTo(0, 0.25f).Then(() => Active = false);
    }
}
