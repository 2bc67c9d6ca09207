using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

/// <summary>
/// Invites the player to look at the opponent's nectar and mushrooms. It hides them until it is touched or the match ends.
/// </summary>
public sealed class SpyPanel : Element
{
    private Action? afterwards;

    public SpyPanel() : base("spy")
    {
        Add(new Label(Texts.SpyTitle, 25) { Y = 12, Width = 264 });
        Add(new Label(Texts.SpyText, 17) { Y = -19, Width = 268 });
        Add(CanvasButtons.Click(FadeOutSpy));
        Active = false;
    }

    public void Show(Action then)
    {
        afterwards = then;
        Active = true;
        Look.Alpha = 0;
        this.FadeAllTo(1, 0.2f);
    }

    public void FadeOutSpy()
    {
        if (afterwards is null) return;

        afterwards();
        afterwards = null;
        this.FadeAllTo(0, 0.25f).Then(() => Active = false);
    }
}
