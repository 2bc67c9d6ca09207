/*
 * Opens and closes the emote menu, reads swipes over it and sends the chosen emote. The round
 * button toggles the menu; a tap on a picture reaches CallButtonFunction, which sends, hides the
 * button for a cooldown and closes. OnUpdate tracks the finger from press to release and turns a
 * swipe into a page change or a close. CanEnvoi is static because the speech bubbles consult it
 * too before showing an emote.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Flow;
using Pellomar.Game.Session;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

/// <summary>The button and the menu from which this player sends emotes: three pages of four, the favourites first.</summary>
public sealed partial class GestionEmotes : Component
{
    private const float hiddenY = -420, cooldown = 3;

    private readonly Element menu = new("emotes-menu") { Active = false };
    private readonly Image panel = new("ui/panel") { Fill = Fill.Sliced, Size = new(752, 300), Anchors = Align.Bottom };
    private readonly Image FondNoir;
    private readonly Image boutonEmojis;
    private readonly Image BoutonEnable;
    /// <summary>
    /// Where the present press began, in pixels; null when none has begun while the menu is open.
    /// </summary>
    private Vector2? gestureStart;
    private bool isOpen;
    /// <summary>
    /// Counts the emotes sent through this menu, to lengthen the cooldown.
    /// </summary>
    private int nbEmotesEnvoit;

    private GestionEmotes()
    {
        boutonEmojis = CanvasButtons.Round(Emotes.Drawing(Emotes.Laughing, isMine: true), ChangeEtatMenu, 84);
        boutonEmojis.Name = "emotes-button";
        boutonEmojis.Children[0].Scale = new(1.3f);
        BoutonEnable = CanvasButtons.Round("ui/icon-sound", DoChangeEtatEnable, 68);
        BoutonEnable.Name = "mute";
        BoutonEnable.Position = new(-306, tabsY);
        var close = CanvasButtons.Round("ui/icon-close", CloseMenu, 68, _IDSon.FermeturePopUp);
        close.Position = new(306, tabsY);
        FondNoir = CanvasButtons.CreateClickArea(CloseMenu, Palette.VeryThinOverlay);
        panel.Add(BoutonEnable);
        panel.Add(close);
        CreatePages();
        // The overlay goes in before the panel and so lies behind it: clicks beside the panel
        // close the menu.
        menu.Add(FondNoir);
        menu.Add(panel);
    }

    public enum Swipe
    {
        None,
        Close,
        Next,
        Previous,
    }

    /// <summary>Emotes are shown: those of both players, or none.</summary>
    public static bool CanEnvoi { get; private set; } = true;

    /// <summary>The menu; its button is put on <paramref name="support"/>.</summary>
    public static Element Create(Element support, Vector2 place)
    {
        // The button hangs on the support, outside the menu's element, and so stays visible while
        // the menu is inactive.
        var emotes = new GestionEmotes();
        emotes.boutonEmojis.Position = place;
        support.Add(emotes.boutonEmojis);
        return new Element("emotes") { emotes.menu.FillParent(), emotes }.FillParent();
    }

    /// <summary>Reads a swipe over the open menu from how far the finger has gone, in pixels.</summary>
    public static Swipe Read(Vector2 travel) => (Side: Math.Abs(travel.X), Descent: -travel.Y) switch
    {
        { Descent: > 25 } gesture when gesture.Descent > gesture.Side + 10 => Swipe.Close,
        { Side: < 25 } => Swipe.None,
        _ => travel.X < 0 ? Swipe.Next : Swipe.Previous,
    };

    /// <summary>
    /// The static setting would outlive this component; the next one starts with emotes shown,
    /// matching its sound icon.
    /// </summary>
    protected override void OnDestroy() => CanEnvoi = true;

    protected override void OnUpdate()
    {
        // Forgets the start while closed, so a release is never measured from a press of an
        // earlier opening.
        if (!isOpen) gestureStart = null;
        else if (Input.WentDown) gestureStart = Input.Position;
        else if (Input.WentUp && gestureStart is { } start) ApplySwipe(Read(Input.Position - start));
    }

    /// <summary>
    /// A travel of (10, -50) closes, as 50 exceeds both 25 and 10 + 10. With (-40, -5) the next
    /// page comes. (30, -38) is not steep enough to close and goes to the previous page.
    /// </summary>
    private void ApplySwipe(Swipe gesture)
    {
        gestureStart = null;
        if (gesture == Swipe.Close) CloseMenu();
        else if (gesture != Swipe.None) ChangePage(CurrentPage + (gesture == Swipe.Next ? 1 : -1));
    }

    private void ChangeEtatMenu()
    {
        if (isOpen) CloseMenu();
        else OuvreMenu();
    }

    private void OuvreMenu()
    {
        isOpen = true;
        menu.Active = true;
        InitFavori();
        // The closing slide may still be running when the menu is opened again.
        panel.KillTweens();
        panel.Y = hiddenY;
        panel.MoveYTo(panel.Height / 2 + 8 + 2 * RepositionnementCote.paddBas, 0.2f, Ease.OutBack);
        FondNoir.KillTweens();
        FondNoir.Alpha = 0;
        FondNoir.FadeTo(0.8f, 0.15f);
    }

    private void CloseMenu()
    {
        // Choosing an emote while muted closes twice, through DoChangeEtatEnable and at the end of
        // CallButtonFunction; the second call stops here.
        if (!isOpen) return;

        isOpen = false;
        FondNoir.FadeTo(0, 0.15f);
        panel.KillTweens();
        // The menu stays active until the panel has slid out, or the slide would not be seen.
        panel.MoveYTo(hiddenY, 0.15f, Ease.InBack).Then(() => menu.Active = false);
    }

    private void CallButtonFunction(int index)
    {
        // A swipe that begins and ends on one emote does not choose it.
        if (!isOpen || Read(Input.Position - Input.Pointer.Start) != Swipe.None) return;

        var emote = currentEmotes[index];
        // Sending while emotes are off switches them on again, or AppelEmote would refuse to show
        // them.
        if (!CanEnvoi) DoChangeEtatEnable();
        // One that is already on the favourites page is not added again.
        if (!Emotes.GetPage(0).Contains(emote)) Emotes.AddFavorite(emote);
        MultiplayerEventsManager.SendEmote(true, emote);

        // Whoever sends many waits longer each time.
        HideBoutonEmoji();
        // Up to five emotes sent before, the wait is 3 seconds; with six before it is 3.1, with
        // ten 3.5. The count goes up only afterwards, so this emote is not included.
        After(cooldown + 0.1f * Math.Max(0, nbEmotesEnvoit - 5), ShowBoutonEmoji);
        nbEmotesEnvoit++;
        CloseMenu();
    }

    private void HideBoutonEmoji() => boutonEmojis.Active = false;

    private void ShowBoutonEmoji() => boutonEmojis.PopIn(duration: 0.2f);

    private void DoChangeEtatEnable()
    {
        CanEnvoi = !CanEnvoi;
        ((Image)BoutonEnable.Children[0]).Source = CanEnvoi ? "ui/icon-sound" : "ui/icon-sound-off";
        BoutonEnable.Look.Grey = CanEnvoi ? 0 : 1;
        CloseMenu();
    }
}
