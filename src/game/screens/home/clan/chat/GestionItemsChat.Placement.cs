/*
 * Stacks the chat's items from the latest upwards and keeps the view at the same distance from the
 * bottom as the list changes. ResizeScroller only raises needsPlacing; UpdateContent then calls
 * MonGestionPlacement, lets KeepBottom correct the scroll, and hides the items out of view. Jumps
 * go through GotoPos, which moves OffsetFromBottom.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Clan;

// Where the items lie, and how the list moves. Everything is counted from the bottom, which stays put when the list grows.
public sealed partial class GestionItemsChat
{
    private const float intervalleMessage = 20, markerDuration = 1.5f, checkInterval = 0.25f, farFromBottom = 0.1f, overhang = 160;

    private readonly Button btnDescente, boutonGotoDon;
    private Abs_Chat_item? markedItem;
    private float LastTimeDansClan, nextCheck;
    /// <summary>
    /// scrollRange is the range for which the scroll was last settled; KeepBottom finds a change by
    /// comparing View.Range with it.
    /// </summary>
    private float contentHeight, scrollRange;
    private bool needsPlacing;

    /// <summary>How far the list is scrolled up from its latest message, in pixels.</summary>
    public float OffsetFromBottom
    {
        get => View.Range - ScrollOffset;
        private set
        {
            // Recorded together with the offset, so that KeepBottom does not take this move for a
            // change of the list.
            scrollRange = View.Range;
            View.Offset = scrollRange - value;
        }
    }

    /// <summary>Places the items again: once, at the end of the frame, however many of them ask.</summary>
    public static void ResizeScroller() => instance?.needsPlacing = true;

    /// <param name="secured">Only while the button for it is shown.</param>
    public static void RetourEnBas(bool secured)
    {
        // A button that ignores the pointer is a hidden one.
        if (instance is { } chat && (!secured || !chat.btnDescente.IgnoresPointer)) chat.GotoPos(0, 0.25f);
    }

    public static void RetourEnBasDirect() => instance?.GotoPos(0, duree: 0);

    public static void ReplaceAfterKB() => instance?.MonGestionPlacement();

    public static void EnvoiMessageRetourEnBas()
    {
        // Placed at once rather than at the next update, so the jump starts from a list that has
        // its current height.
        ReplaceAfterKB();
        RetourEnBas(secured: false);
    }

    public static void OnResolutionChanged()
    {
        ResizeScroller();
        RetourEnBasDirect();
    }

    protected override void UpdateContent()
    {
        if (needsPlacing) MonGestionPlacement();
        KeepBottom();

        // Y is an item's upper edge and Y - size its lower one. With offset 0 and height 1000 the
        // window is -160 to 1160, so an item of 100 with Y 1300 is out. Y is used rather than
        // posy, because a sliding item is not yet at its place.
        var (bottom, top) = (OffsetFromBottom - overhang, OffsetFromBottom + Height + overhang);
        foreach (var item in mesChats) item.IsInView = item.Y > bottom && item.Y - item.size < top;
        if (Time.Now >= nextCheck) ManageBoutonDownChat();
    }

    private static Button CreateJumpButton(string name, float rotation, Action jump)
    {
        var button = Button.Square("clan/chevron", ButtonColor.Violet, jump);
        button.Name = name;
        button.Surface.Rotation = rotation;
        // Starts in the hidden state that ChangeButtonState knows: no pointer, no alpha.
        button.IgnoresPointer = true;
        button.Look.Alpha = 0;
        return button;
    }

    private static void ChangeButtonState(Button button, bool shown)
    {
        // The two are opposites, so unequal means already right; this keeps each check from
        // restarting the fade.
        if (button.IgnoresPointer != shown) return;

        button.IgnoresPointer = !shown;
        button.FadeAllTo(shown ? 1 : 0, 0.15f);
    }

    private void MonGestionPlacement()
    {
        // Lowered before the work, so a request made during it leads to another pass.
        needsPlacing = false;
        // Comes before the measuring, since the marker adds to its item's size.
        MarkNew();
        // FindAll gives a separate list, so Remove can change mesChats during the loop.
        foreach (var item in mesChats.FindAll(static item => item.size == 0)) Remove(item);

        var before = contentHeight;
        contentHeight = 0;
        // Two items of 100 get their upper edges at 120 for the latest and 240 for the one before;
        // the content is then 260 high.
        for (var i = mesChats.Count - 1; i >= 0; i--)
        {
            if (mesChats[i].size == Abs_Chat_item.NoRoom) continue;

            contentHeight += intervalleMessage + mesChats[i].size;
            mesChats[i].PlaceAt(contentHeight);
        }

        contentHeight += intervalleMessage;
        if (contentHeight != before) Bubble.CloseInfobulle();
        emptyNotice.Active = mesChats.Count == 0;
        KeepBottom();
    }

    // The marker outlasts the moment at which its messages count as read.
    private void MarkNew()
    {
        var lastRead = ModelInfoClub.GetLastMessageRead();
        // lastRead is an index: of ten items, 9 means that nothing is new. Once all is read, the
        // marker goes at the first placing more than 1.5 seconds after the last one that found
        // something new.
        if (lastRead >= 0 && lastRead < mesChats.Count - 1)
        {
            LastTimeDansClan = Time.Now;

            // The marker belongs to the last item read that takes room: on a fulfilled request, which is hidden, nobody would see it.
            Mark(mesChats.Take(lastRead + 1).LastOrDefault(static item => item.size != Abs_Chat_item.NoRoom));
        }
        else if (Time.Now > LastTimeDansClan + markerDuration) Mark(null);
    }

    private void Mark(Abs_Chat_item? item)
    {
        // An item on its way out does not take the marker, which stays where it is; null removes
        // it.
        if (item == markedItem || item is { isDestroyed: true }) return;

        markedItem?.CacheNewMessage();
        markedItem = item;
        item?.AfficheNewMsg();
    }

    private void KeepBottom()
    {
        // Measured against the old range, before the new height changes it. At range 1000 and
        // scroll 900 the offset is 100; if the range grows to 1200, the scroll becomes 1100.
        var offsetFromBottom = scrollRange - ScrollOffset;
        View.Content.Height = Math.Max(contentHeight, Height);
        if (View.Range == scrollRange) return;

        // While the player holds the list it is not moved; only the new range is noted. Otherwise
        // Min caps the offset when the list has shrunk.
        if (View.IsHeld) scrollRange = View.Range;
        else OffsetFromBottom = Math.Min(offsetFromBottom, View.Range);
    }

    private void GotoPos(float offsetFromBottom, float duree)
    {
        offsetFromBottom = Math.Clamp(offsetFromBottom, 0, View.Range);
        View.Velocity = 0;
        // Ends an earlier jump, which has View.Content as its owner; two would pull against each
        // other.
        View.Content.KillTweens();
        if (duree > 0) Tween.Number(OffsetFromBottom, offsetFromBottom, duree, step => OffsetFromBottom = step, Ease.OutQuart, View.Content);
        else OffsetFromBottom = offsetFromBottom;
    }

    private void GotoNextDemandeFruit()
    {
        // Later items lie lower, so the last match is the nearest one above the view. Its upper
        // edge comes to rest 20 below the view's: posy 1500 at height 1000 gives offset 520.
        var next = mesChats.FindLast(item => item is Item_Chat_DemanderFruits { isClickable: true } && item.posy > OffsetFromBottom + Height);
        if (next is not null) GotoPos(next.posy + intervalleMessage - Height, 0.15f);
    }

    private void ManageBoutonDownChat()
    {
        nextCheck = Time.Now + checkInterval;
        // Shown beyond a tenth of the range: with 2000 to scroll, from more than 200 up.
        ChangeButtonState(btnDescente, mesChats.Count > 2 && scrollRange > 0 && OffsetFromBottom > farFromBottom * scrollRange);
        ChangeButtonState(boutonGotoDon, shown: false);
    }
}
