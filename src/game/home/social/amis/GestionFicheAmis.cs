/*
 * Loads the friends into the shared ModelAmis.liste_amis and shows them in rows under the referral
 * panel and the invite button. InPotos separates two ways of closing: CloseFiche(after) raises it
 * for a detour to another sheet, and CloseDefinitif lowers it. While it is raised, Remplir loads
 * nothing, so the list is found as it was left.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Social;

/// <summary>The player's friends, the link that invites more, and the gems that they bring.</summary>
public sealed class GestionFicheAmis : Fiche<GestionFicheAmis>
{
    private readonly PanneauDeParrainage ParentParrainage;
    private readonly Column lignes = new(Theme.PasDeLigne - Theme.HauteurLigne);
    private readonly Column TextVousEtesUnAssocial = Etats.Vide(Textes.AmisAccroche);
    private readonly Defilement Scroll;

    public GestionFicheAmis() : base(Textes.MesAmis)
    {
        ParentParrainage = new(Recuperer);
        TextVousEtesUnAssocial.Padding = 80;
        var inviter = new Bouton(Textes.InviterUnAmi, Teinte.Vert, ActionsAmis.InviterUnAmi, 640, 112) { Icone = "icones/amis" };
        Scroll = new(new Column(24) { ParentParrainage, inviter, TextVousEtesUnAssocial, lignes });
        Corps.Add(Scroll.De(Theme.LargeurContenu, 1090));
    }

    public static void AfficherFichePotos() => Ouvrir();

    /// <summary>Closes for another sheet, after which it comes back.</summary>
    public static void CloseFiche(Action after)
    {
        // If the sheet is not open, after is not run.
        if (instance is not { opened: true } fiche) return;

        InPotos = true;
        fiche.FermerPuis(after);
    }

    public static void CloseDefinitif()
    {
        InPotos = false;
        CloseFiche();
    }

    protected override void Remplir()
    {
        if (InPotos) return;

        ScreenLoader.ShowOverlay();
        Scroll.Attendre();
        ActionsAmis.GetListeAmis(() =>
        {
            ScreenLoader.HideOverlay();
            // The overlay is hidden before this test, so that a sheet destroyed during the loading
            // doesn't leave it on the screen.
            if (IsDestroyed) return;

            Montrer();
            Scroll.Aller(0);
        });
    }

    protected override void Quitter() => CloseDefinitif();

    protected override void OnDestroy()
    {
        // The friends are disposed before the list is cleared, since the list is what leads to
        // them here.
        foreach (var ami in ModelAmis.liste_amis) ami.Dispose();
        ModelAmis.liste_amis.Clear();
    }

    private void Montrer()
    {
        var amis = ModelAmis.liste_amis;
        Scroll.MontrerContenu();
        ParentParrainage.Montrer();
        TextVousEtesUnAssocial.Active = amis.Count == 0;
        while (lignes.Children.Count < amis.Count) lignes.Add(new ItemPoto());
        // Rows are reused and not removed: with five rows and three friends, the last two are only
        // made inactive.
        foreach (var (i, ligne) in lignes.Children.Cast<ItemPoto>().Index())
        {
            ligne.Active = i < amis.Count;
            if (ligne.Active) ligne.MajItem(amis[i]);
        }
    }

    private void Recuperer()
    {
        // Holds back the header's gem count during the request. After a gain the flag is left to
        // the animation, called with UpdateNb; the other outcomes raise it again below.
        HomeHeader.CanMajGems = false;
        ActionsAmis.RecupererBonusAmis(status =>
        {
            if (status == StatusRecupBonusAmis.OK && !IsDestroyed)
            {
                HomeCombatSprite.LanceAnimgainGems(FromServicesAmis.last_gain_recup_bonus, UpdateNb: true);
                Montrer();
                return;
            }

            HomeHeader.CanMajGems = true;
            CloseDefinitif();
            // A success can also arrive here, when the sheet was destroyed meanwhile; it gets no
            // message.
            if (status != StatusRecupBonusAmis.OK) AffichageInfos.AfficheMessage(Textes.RienARecolter);
        });
    }
}
