/*
 * Fills a sheet with two shelves, one for the free pot and one for the star pot, and paints them
 * from the state held in BonusPots, ModelPots and ModelJoueur. The constructor builds the widgets
 * once; Populate then runs three update steps that only change colours, texts and positions, so it
 * can be called again at will. While a pot is cooling down, its label gets Populate as the
 * callback of its countdown, which brings the whole sheet up to date rather than one shelf.
 * Collecting goes through HomeCombatSprite, except that a player without VIP who clicks the double
 * button is led to an offer.
 */
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Home.Battle;

/// <summary>The two pots that need no wand: one comes with time, the other is filled with the stars of matches.</summary>
public sealed class GestionFichePots : Sheet<GestionFichePots>
{
    /// <summary>
    /// The texts are shifted right by offsetX because the left of each shelf is taken by the panel,
    /// 270 wide, that holds the pot.
    /// </summary>
    private const float columnWidth = 560, offsetX = 140;

    private readonly DisplayedPot ImagePotFree = new(250), ImagePotTower = new(250);
    private readonly Label TxtDispoDansFreepot = CreateStateLabel(), TxtDispoDansTowerPot = CreateStateLabel();
    private readonly Gauge RemplissageTours = new(columnWidth - 60, Gauge.Gold, Icons.Star, iconSize: 76);
    private readonly Badge parentNotif;
    private readonly Button boutonFreePot, boutonTowerPot, boutonTowerPotVIP;

    public GestionFichePots() : base(Texts.BonusPots)
    {
        boutonFreePot = new(Texts.Collect, ButtonColor.Gold, HomeCombatSprite.OuvrePotGratuit, 412, 108) { Name = "free-pot" };
        boutonTowerPot = new(Texts.Collect, ButtonColor.Gold, HomeCombatSprite.OuvrePotEtoile, 412, 108) { Name = "star-pot" };
        boutonTowerPotVIP = new(Texts.CollectDouble, ButtonColor.Gold, ClickRecolteDouble, 412, 108) { Name = "star-pot-vip" };
        parentNotif = Badge.On(RemplissageTours);
        parentNotif.Text = "!";
        Body.With(
            CreateShelf(TypePot.FREE_POT, ImagePotFree, TxtDispoDansFreepot, height: 340)
                .With(boutonFreePot.CenteredOn(Align.Bottom, offsetX, 92)),
            CreateShelf(TypePot.STARY_POT, ImagePotTower, TxtDispoDansTowerPot, height: 470).With(
                RemplissageTours.CenteredOn(Align.Top, offsetX + 10, -236),
                boutonTowerPotVIP.CenteredOn(Align.Bottom, -214, 88),
                boutonTowerPot.CenteredOn(Align.Bottom, 0, 88)));
    }

    public static void AfficherFichePots() => Open();

    /// <summary>
    /// Does nothing while no sheet exists, so callers need not check first.
    /// </summary>
    public static void CallMajPopUpPots() => instance?.Populate();

    /// <summary>Opens the VIP offer or, for a former VIP whose gems still wait, the VIP sheet.</summary>
    internal static void OfferVip()
    {
        if (ModelJoueur.NBGemsLivraisonVIP > 0) FicheVIP.AfficherFicheVIP();
        else FichePromo_vip.AfficherFichepromoVIP();
    }

    protected override void Populate()
    {
        MajFree();
        MajTowerPot();
        MajVIP();
    }

    private static Label CreateStateLabel() => TextPresets.Soft(size: Theme.BodyText).OnOneLine(columnWidth);

    /// <summary>
    /// The name is looked up by the numeric value of the type, so the order of NOMS_POTS must
    /// follow that of TypePot.
    /// </summary>
    private static Image CreateShelf(TypePot type, DisplayedPot pot, Label state, float height) => Frames.Row(height: height).With(
        Frames.Panel(270, 284).At(Align.TopLeft, 22, -22).With(pot.Show(type)),
        TextPresets.Brown(ModelTexte.GetTexte(ModelTexte.NOMS_POTS[(int)type]), Theme.SectionText).OnOneLine(columnWidth)
            .CenteredOn(Align.Top, offsetX, -72),
        state.CenteredOn(Align.Top, offsetX, -136));

    /// <summary>
    /// Changes only the colour and the vibre flag: a grey button keeps its click handler.
    /// </summary>
    private static void MarkReady(Button button, bool ready)
    {
        button.Color = ready ? ButtonColor.Gold : ButtonColor.Grey;
        button.Click.vibre = ready;
    }

    private void MajFree()
    {
        var ready = BonusPots.IsFreePotReady;
        ImagePotFree.Look.Grey = ready ? 0 : 1;
        MarkReady(boutonFreePot, ready);
        if (ready) TxtDispoDansFreepot.Freeze(Texts.PotIsFree);
        else TxtDispoDansFreepot.CountDown(
            ModelPots.pot_gratuit, static s => Texts.PotReadyInTime.With("reste", BonusPots.Duration(s)), Populate);
    }

    private void MajTowerPot()
    {
        var hasCooledDown = BonusPots.HasStarPotCooledDown;
        ImagePotTower.Look.Grey = RemplissageTours.Look.Grey = hasCooledDown ? 0 : 1;
        RemplissageTours.Show(ModelPots.pot_etoile_nb_etoile, ParamsJeu.pot_etoile_nb_etoiles).Caption.Active = hasCooledDown;
        // The badge marks a pot whose wait is over but which still lacks stars; it goes once there
        // are enough.
        parentNotif.Active = hasCooledDown && !BonusPots.HasEnoughStars;
        // For a VIP this button stays grey even when the pot is ready, since the double button
        // does the collecting.
        MarkReady(boutonTowerPot, BonusPots.IsStarPotReady && !ModelJoueur.IsVIP);
        // The countdown aims one second past the stored time and the text takes that second off
        // again: with 11 left on the counter it reads 10, and at 1 it reads 0.
        if (hasCooledDown) TxtDispoDansTowerPot.Freeze(BonusPots.HasEnoughStars ? Texts.ReadyToCollect : Texts.WinStars);
        else
            TxtDispoDansTowerPot.CountDown(
                ModelPots.pot_etoile_heure_next + 1, static s => Texts.NextPotIn.With("reste", BonusPots.Duration(s - 1)), Populate);
    }

    private void MajVIP()
    {
        var vip = ModelJoueur.IsVIP;
        boutonTowerPotVIP.Active = ModelPaiements.ShowsVip;
        // Beside the VIP button, which sits at -214, this one takes the mirrored place; alone, it
        // returns under the texts at offsetX.
        boutonTowerPot.X = ModelPaiements.ShowsVip ? 214 : offsetX;
        // Readiness is tested first, so a VIP too sees grey until the pot can be collected.
        boutonTowerPotVIP.Color = !BonusPots.IsStarPotReady ? ButtonColor.Grey : vip ? ButtonColor.Green : ButtonColor.Gold;
        boutonTowerPotVIP.Icon = vip ? "icons/vip-gold" : "icons/vip-silver";
        boutonTowerPot.IsAvailable = !vip;
    }

    private void ClickRecolteDouble()
    {
        if (ModelJoueur.IsVIP)
        {
            HomeCombatSprite.OuvrePotEtoile();
            return;
        }

        // Set before the sheet closes, because OfferVip is only handed over here and runs as the
        // follow-up of the closing.
        FichePromo_vip.SetCallPots();
        CloseThen(OfferVip);
    }
}
