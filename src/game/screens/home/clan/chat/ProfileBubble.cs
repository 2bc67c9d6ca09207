/*
 * Keeps one bubble that moves between the items: openOn tells where it is open, and null means
 * closed or closing. CallInfobulle opens it; the same item again closes it, and another item moves
 * it there with a new name and player.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Clan;

/// <summary>Pops out of an item of the chat that is clicked: a name, and the way to that player's profile.</summary>
internal sealed class ProfileBubble : Element
{
    private const float duration = 0.15f, betweenClicks = 0.2f;

    private readonly Label txt_Nom_Profil = TextPresets.White(size: Theme.NameText).OnOneLine(340).Plain();
    private Abs_Chat_item? openOn;
    private float lastOpen = float.MinValue;
    private int playerId;

    public ProfileBubble() : base("profile-bubble")
    {
        Active = false;
        var frame = Frames.Panel(660, 144);
        frame.Add(new ClickArea(CloseInfobulle));
        this.CenteredOn(Align.Bottom).Add(frame.With(
            txt_Nom_Profil.At(Align.Left, 32, 3),
            new Button(Texts.Profile, ButtonColor.Blue, CallAffichageProfil, 240, 88).CenteredOn(Align.Right, -152, 2)));
    }

    /// <summary>Opens on that item, or closes if it is open there.</summary>
    public void CallInfobulle(Abs_Chat_item item, int player, string? name)
    {
        // A click within 0.2 s of the last one that counted is dropped, as is one whose player
        // number is zero or less.
        if (Time.Now < lastOpen + betweenClicks || player <= 0) return;

        lastOpen = Time.Now;
        if (openOn == item)
        {
            CloseInfobulle();
            return;
        }

        openOn = item;
        playerId = player;
        txt_Nom_Profil.Text = name ?? "";
        Y = Math.Max(80, item.posy - item.Height / 2);
        // Items are added to the same content after the bubble; this puts it behind them in the
        // order again.
        SiblingIndex = int.MaxValue;
        Active = true;
        Scale = default;
        this.KillTweens();
        this.ScaleTo(1, duration, Ease.OutBack);
    }

    public void CloseInfobulle()
    {
        if (openOn is null) return;

        openOn = null;
        this.KillTweens();
        this.ScaleTo(0, duration, Ease.InBack).Then(() => Active = false);
    }

    private void CallAffichageProfil()
    {
        // Counts as a click, so that one reaching an item at the same moment does not open the
        // bubble again.
        lastOpen = Time.Now;
        CloseInfobulle();
        Abs_Chat_item.ShowProfile(playerId);
    }
}
