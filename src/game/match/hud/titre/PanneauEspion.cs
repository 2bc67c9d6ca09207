using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>The first time that a player may see through the opponent, it says so, until it is touched or the match ends.</summary>
public sealed class PanneauEspion : Element
{
    private Action? ensuite;

    public PanneauEspion() : base("espion")
    {
        Size = new(520, 168);
        Add(new Image("ui/panneau") { Fill = Fill.Sliced }.FillParent());
        Add(new Label(Textes.EspionTitre, 42) { Position = new(0, 34), Width = 460 });
        Add(new Label(Textes.EspionTexte, 25) { Position = new(0, -28), Width = 440 });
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
