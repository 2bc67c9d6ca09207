using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Clan;

/// <summary>"Ask for cards": grey with the time left, or beating. At the weekend, when mushrooms may be asked for, it blinks.</summary>
public sealed class RequestButton : Button
{
    private const float blink = 0.15f;

    private ModelJoueurClub? me;
    private int shownRemaining = -1;

    public RequestButton(Action onClick, float width, float height)
        : base(Texts.AskForCards, ButtonColor.Gold, onClick, width, height) => Add(new Refresher());

    /// <param name="member">Null until the clan's members have come.</param>
    public void Follow(ModelJoueurClub? member)
    {
        me = member;
        Refresh();
    }

    private void Refresh()
    {
        if (me is null) return;

        var remaining = Math.Max(0, ModelPrincipal.GetTempsRestantTo(me.demande_fruit_heure_next));
        if (remaining != shownRemaining)
        {
            shownRemaining = remaining;
            Detail = remaining > 0 ? Countdown.Duration(remaining) : "";
            Click.vibre = remaining == 0;
        }

        var isRed = ModelInfoClub.mode_weekend && (int)(Time.Now / blink) % 2 == 1;
        var tint = remaining > 0 ? ButtonColor.Grey : isRed ? ButtonColor.Red : ButtonColor.Gold;
        if (tint != Color) Color = tint;
    }

    private sealed class Refresher : Component<RequestButton>
    {
        protected override void OnUpdate() => Owner.Refresh();
    }
}
