/*
 * Lays the exchange with the support over the battle page. CallChat finds or creates the element
 * in the page's Content and opens it; Open and CloseChat mirror each other in the locks, the
 * sliding tabs, the shadow and the battle behind. Letters arrive through RefreshMessagerie and are
 * rebuilt by GenerationListeItemsMessagerie. The element is kept after closing, for the next
 * opening.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Social;

/// <summary>The player's letters to the support and its answers, in place of the battle page, its header and its bar.</summary>
public sealed class HomeCombat_Chat : Element
{
    private const float slideDuration = 0.25f, tabHeight = 190;

    private readonly HomeCombatSprite page;
    private readonly Image Fond = new Image(name: "shadow") { Tint = Palette.SheetOverlay, Alpha = 0 }.FillParent();
    private readonly Column letters = new(Theme.Gap) { Padding = Theme.Gap };
    private readonly ScrollArea parentChat;
    private readonly Element OngletFermer, OngletContacter;

    /// <summary>The numbers of the letters that are shown.</summary>
    private int[] datas = [];

    private HomeCombat_Chat(HomeCombatSprite page) : base("support")
    {
        this.page = page;
        // The letters' area reaches 16 behind each tab, and stays inactive until the opening fade
        // has ended.
        parentChat = new ScrollArea(new Element("letters") { letters.At(Align.Bottom) }) { Active = false }
            .FillParent(bottom: Bottom - 16, top: Top - 16);
        // Both tabs start outside the page by their own height, at 190 and -190, where CloseChat
        // sends them back.
        OngletFermer = new Element("tab-close").OfSize(Theme.PageWidth, tabHeight).At(Align.Top, 0, tabHeight).With(
            TextPlate.Signboard(Texts.Support, Theme.TitleText),
            Button.ForClosing(CloseChat).CenteredOn(Align.Right, -60));
        OngletContacter = new Element("tab-contact").OfSize(Theme.PageWidth, tabHeight).At(Align.Bottom, 0, -tabHeight).With(
            new Button(Texts.WriteToUs, ButtonColor.Gold, CallContacter, 640, Theme.BigButtonHeight) { Icon = "icons/pencil" });
        this.FillParent().With(Fond, parentChat, OngletFermer, OngletContacter);
        page.Content.Add(this);
    }

    /// <summary>
    /// Looked up among the page's children rather than stored, so it is null when there is no page
    /// or the chat was not yet created.
    /// </summary>
    public static HomeCombat_Chat? instance => HomeCombatSprite.instance?.Content.Children.OfType<HomeCombat_Chat>().FirstOrDefault();

    /// <summary>
    /// Turns false as soon as closing begins, though the element remains active until the fade
    /// ends; a second CloseChat in that time does nothing.
    /// </summary>
    public static bool IsOpen => instance is { IgnoresPointer: false };

    private static float Top => tabHeight + AspectUtility.SafeZoneTop * Theme.Unit;

    private static float Bottom => tabHeight + AspectUtility.SafeZoneBottom * Theme.Unit;

    public static void CallChat()
    {
        if (HomeCombatSprite.instance is not { } page) return;

        // The settings may have been opened while the page was being turned.
        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Battle);
        (instance ?? new(page)).Open();
    }

    public void CloseChat()
    {
        if (!IsOpen) return;

        GameController.UpdateView();
        Lock(false);
        IgnoresPointer = true;
        Slide(top: tabHeight, bottom: -tabHeight, slideDuration, delay: 0);
        parentChat.Active = false;
        // The element is switched off and the battle restored only after the fade, so that the
        // shadow can be seen to go.
        Fade(0, () =>
        {
            Active = false;
            page.Defile.RestoreBattle();
        });
        HomeNavigation.DoShow();
        HomeHeader.DoShow();
    }

    public void RefreshMessagerie() => ActionsMessagerie.GetMessages(GenerationListeItemsMessagerie);

    /// <summary>
    /// The three flags go together; each Lock(true) has to be undone by the Lock(false) of
    /// CloseChat, or the navigation stays locked.
    /// </summary>
    private static void Lock(bool locked)
    {
        MyClickRaycaster.IgnorePadding = locked;
        MyClickRaycaster.CantDesignorePadding = locked;
        HomeNavigation.CantCLickonItem = locked;
    }

    private void Open()
    {
        Active = true;
        IgnoresPointer = false;
        Lock(true);
        MenuViewSprite.StopScroll();
        // The tabs come in by the safe zone only: if it takes 60 at the top, Top is 250 and the
        // tab stops at 190 - 250 = -60, just below it.
        Slide(top: tabHeight - Top, bottom: Bottom - tabHeight, 0.275f, delay: 0.15f);
        parentChat.ShowWaiting();
        // Asked for before the fade, so the letters can load while the page is still changing.
        RefreshMessagerie();
        page.Defile.ShrinkBattle(slideDuration);
        Fade(1, () =>
        {
            // The settings, which this comes from, have freed the bar as they closed.
            Lock(true);
            page.Defile.HideBattle();
            parentChat.Active = true;
            // Letters that came during the fade were laid out while the area was inactive, so the
            // scrolling is done again.
            GoToLast();
        });
        HomeNavigation.DoHide();
        HomeHeader.DoHide();
    }

    private void Slide(float top, float bottom, float time, float delay)
    {
        OngletFermer.KillTweens();
        OngletContacter.KillTweens();
        OngletFermer.MoveYTo(top, time, Ease.OutQuad).After(delay);
        OngletContacter.MoveYTo(bottom, time, Ease.OutQuad).After(delay);
    }

    /// <summary>
    /// Stops the running fade first, so that opening and closing do not pull at the same alpha. An
    /// alpha of 1 means 0.8 on the shadow.
    /// </summary>
    private void Fade(float alpha, Action then)
    {
        Fond.KillTweens();
        Fond.FadeTo(alpha * 0.8f, slideDuration).Then(then);
    }

    private void CallContacter() => ActionsMessagerie.AfficherMessagerie(RefreshMessagerie);

    private void GenerationListeItemsMessagerie()
    {
        if (IsDestroyed) return;

        if (Messagerie.Messages.Count == 0)
        {
            parentChat.ShowEmpty(Texts.NoMessage, onCream: false);
            return;
        }

        parentChat.ShowContent();
        int[] numbers = [.. Messagerie.Messages.Select(letter => letter.no_message)];
        // The same numbers in the same order keep the existing bubbles, with their scroll position
        // and reading timers. A letter whose text changed under the same number is therefore not
        // redrawn.
        if (numbers.SequenceEqual(datas)) return;

        datas = numbers;
        letters.Clear();
        foreach (var letter in Messagerie.Messages) letters.Add(new ItemMessagerie().GenererItemMessagerie(letter));
        GoToLast();
    }

    // A few letters lie at the bottom, where the last of many does.
    private void GoToLast()
    {
        // The height is known only after Arrange. Letters 500 high in an area of 1200 get a
        // content of 1200 and lie at its bottom; at 3000 the content is 3000 and scrolls.
        letters.Arrange();
        parentChat.View.Content.Height = Math.Max(letters.Height, parentChat.Height);
        parentChat.GoToBottom();
    }
}
