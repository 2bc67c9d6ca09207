/*
 * Shows up to two stacked panels: the weekend pot with its gauge and countdown, and below it the
 * pots that wait to be collected. The constructor builds both once; MajPotClub then reads
 * ModelInfoClub, hides what does not apply, places the second panel and sets this element's own
 * height. HomeClanSprite calls it whenever it redraws the clan's face, just before it lays the
 * page out again.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Clan;

/// <summary>The clan's pot on the wood: how it fills at the weekend, and the one that waits to be collected.</summary>
public sealed class ZoneDuPot : Element
{
    public const string Pot = "pots/09";

    /// <summary>
    /// One panel with its gap of 20 takes 160. The left margin clears the pot's icon, which is 128
    /// wide and centred at 80, so it ends at 144.
    /// </summary>
    private const float hauteurCreux = 140, pas = hauteurCreux + 20, gauche = 160, droite = 28;

    /// <summary>How much of its gauge an empty level still shows.</summary>
    private const float fondDeJauge = 0.05f;

    private readonly Image ParentWeekEnd = Creux(), ParentZoneBoutonClub = Creux();
    private readonly Label NombreDeCoffresActuels = Typo.Blanc().SurUneLigne(340).AGauche();
    private readonly Label TimerTempRestantPot = Typo.Or(taille: Theme.TexteLegende).SurUneLigne(480).ADroite();
    private readonly Label NbCoffresDansCePot = Typo.Or().SurUneLigne(400).AGauche();
    private readonly Jauge jauge = new(Theme.LargeurPage - gauche - droite - Theme.Ecart, Jauge.Or, Icones.Etoile);

    public ZoneDuPot(Action recolter) : base("pot")
    {
        var BoutonOuvrirCLubPot = new Bouton(Textes.SaisonRecolter, Teinte.Or, recolter, 340);
        BoutonOuvrirCLubPot.Clic.vibre = true;
        ParentWeekEnd.Name = "pot-du-week-end";
        ParentWeekEnd.Cliquable(GestionFicheResumePotsClub.AfficherFicheResumePotClub).Avec(
            NombreDeCoffresActuels.A(Align.Left, gauche, 32),
            TimerTempRestantPot.A(Align.Right, -droite, 32),
            jauge.A(Align.Right, -droite, -28));
        ParentZoneBoutonClub.Avec(
            Typo.Blanc(Textes.CoffreDeClan, Theme.TexteNom).SurUneLigne(440).AGauche().A(Align.Left, gauche, 24),
            NbCoffresDansCePot.A(Align.Left, gauche, -24),
            BoutonOuvrirCLubPot.CentreSur(Align.Right, -droite - BoutonOuvrirCLubPot.Width / 2));
        this.De(Theme.LargeurPage, 0).Avec(ParentWeekEnd, ParentZoneBoutonClub);
    }

    /// <summary>Takes the height of what it has to show.</summary>
    public void MajPotClub(bool weekEnd)
    {
        var moi = ModelInfoClub.GetMoi();
        ParentWeekEnd.Active = weekEnd;
        // No player, no list and an empty list all hide the panel.
        ParentZoneBoutonClub.Active = moi?.pot_club is { Count: > 0 };
        // The first slot is centred at -70; at the weekend this panel moves down one slot, to
        // -230. The height below counts the same slots: 0, 160 or 320.
        ParentZoneBoutonClub.Y = -hauteurCreux / 2 - (weekEnd ? pas : 0);
        Height = (weekEnd ? pas : 0) + (ParentZoneBoutonClub.Active ? pas : 0);
        NbCoffresDansCePot.Text = Niveau(moi?.GetPotARecolter() ?? 0);
        // Outside the weekend the texts below keep their last values, since their panel is hidden.
        if (!weekEnd) return;

        var (etoiles, but) = (ModelInfoClub.clubs_pot_current, ModelInfoClub.clubs_pot_target);
        NombreDeCoffresActuels.Text = $"{Textes.CoffreDeClan} {Typo.Colorer(Niveau(ModelInfoClub.clubs_pot_level), Palette.Accent)}";
        TimerTempRestantPot.Decompter(ModelInfoClub.clubs_pot_fin, static reste => $"{Textes.CoffreSeRemplit} {CompteARebours.Duree(reste)}");
        jauge.Legende.Text = $"{Typo.Nombre(etoiles)}/{Typo.Nombre(but)}";
        // The 0.01 on both sides avoids 0/0: no stars of no target gives 1, a full gauge, while 0
        // of 100 stays just above 0.05.
        jauge.Remplir(float.Lerp(fondDeJauge, 1, (etoiles + 0.01f) / (but + 0.01f)), 0.25f);
    }

    /// <summary>"4/10".</summary>
    internal static string Niveau(int niveau) => $"{Typo.Nombre(niveau)}/{Typo.Nombre(ModelInfoClub.clubs_pot_max_level)}";

    private static Image Creux() => Cadres.Creux(Theme.LargeurPage, hauteurCreux).CentreSur(Align.Top, 0, -hauteurCreux / 2)
        .Avec(Icones.Creer(Pot, 128).CentreSur(Align.Left, 80, 2));
}
