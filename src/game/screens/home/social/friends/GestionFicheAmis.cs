/*
 * Shows the friends in ModelAmis.liste_amis below the referral panel and the invite button.
 * Opening fetches the list, and Show then fills the panel and the rows from the model. CloseFiche
 * with an action leaves for another sheet and sets InPotos, which makes the next Populate keep the
 * content as it is; CloseDefinitif clears it, so that the next opening fetches again.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Social;

/// <summary>The player's friends, the link that invites more, and the gems that they bring.</summary>
public sealed class GestionFicheAmis : Sheet<GestionFicheAmis>
{
    private readonly ReferralPanel ParentParrainage;
    private readonly Column rows = new(Theme.RowStep - Theme.RowHeight);
    private readonly Column TextVousEtesUnAssocial = Placeholders.Empty(Texts.FriendsTagline);
    private readonly ScrollArea Scroll;

    public GestionFicheAmis() : base(Texts.MyFriends)
    {
        ParentParrainage = new(Collect);
        TextVousEtesUnAssocial.Padding = 80;
        var invite = new Button(Texts.InviteFriend, ButtonColor.Green, ActionsAmis.InviterUnAmi, 640, 112) { Icon = "icons/friends" };
        Scroll = new(new Column(24) { ParentParrainage, invite, TextVousEtesUnAssocial, rows });
        Body.Add(Scroll.OfSize(Theme.ContentWidth, 1090));
    }

    public static void AfficherFichePotos() => Open();

    /// <summary>Closes for another sheet, after which it comes back.</summary>
    public static void CloseFiche(Action after)
    {
        // When the sheet is not open, the action does not run either.
        if (instance is not { opened: true } sheet) return;

        InPotos = true;
        sheet.CloseThen(after);
    }

    public static void CloseDefinitif()
    {
        InPotos = false;
        CloseFiche();
    }

    protected override void Populate()
    {
        // Back from another sheet, the rows and the scroll position are still in place and need no
        // request.
        if (InPotos) return;

        ScreenLoader.ShowOverlay();
        Scroll.ShowWaiting();
        ActionsAmis.GetListeAmis(() =>
        {
            ScreenLoader.HideOverlay();
            // The answer may come after the sheet is gone. The overlay is lifted before this test
            // so that it does not stay up.
            if (IsDestroyed) return;

            Show();
            Scroll.GoTo(0);
        });
    }

    protected override void Leave() => CloseDefinitif();

    protected override void OnDestroy()
    {
        // The list is shared through the model, so it is emptied as well, and no disposed friend
        // is left in it.
        foreach (var friend in ModelAmis.liste_amis) friend.Dispose();
        ModelAmis.liste_amis.Clear();
    }

    private void Show()
    {
        var friends = ModelAmis.liste_amis;
        Scroll.ShowContent();
        ParentParrainage.Show();
        TextVousEtesUnAssocial.Active = friends.Count == 0;
        while (rows.Children.Count < friends.Count) rows.Add(new ItemPoto());
        // Rows are added when needed and then kept: after five friends, a list of three hides the
        // rows at 3 and 4. The test also guards the index into friends.
        foreach (var (i, row) in rows.Children.Cast<ItemPoto>().Index())
        {
            row.Active = i < friends.Count;
            if (row.Active) row.MajItem(friends[i]);
        }
    }

    private void Collect()
    {
        // Holds back the gem counter during the request. On success the gain animation is told to
        // update the number; the other path below sets the flag back itself.
        HomeHeader.CanMajGems = false;
        ActionsAmis.RecupererBonusAmis(status =>
        {
            if (status == StatusRecupBonusAmis.OK && !IsDestroyed)
            {
                HomeCombatSprite.LanceAnimgainGems(FromServicesAmis.last_gain_recup_bonus, UpdateNb: true);
                Show();
                return;
            }

            // Also reached when the bonus was collected but the sheet is destroyed, which is why
            // the status is tested again before the message.
            HomeHeader.CanMajGems = true;
            CloseDefinitif();
            if (status != StatusRecupBonusAmis.OK) AffichageInfos.AfficheMessage(Texts.NothingToCollect);
        });
    }
}
