/*
 * Shows the pot in the magic slot with its contents, the time left and the ways to open it.
 * Populate fills the sheet at each showing and starts UpdateTimer, which calls MajEtats to renew
 * the time, prices and buttons while the pot grows. The buttons lead to AchatPot, which pays with
 * gems, to OuvrirPotOuvrable for a ready pot, or to the VIP offer. The sheet only starts these
 * actions: HomeCombatPot carries on with the gem animation and the result of the opening.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Battle;

/// <summary>What the growing magic pot holds, when it will be ready, and what it costs not to wait.</summary>
public sealed class GestionFicheAchatPot : Sheet<GestionFicheAchatPot>
{
    private const string fingerId = "homePopUpAchatPot";
    private const int secondsShownBelow = 6000;
    private const float halfWidth = 436;

    private readonly DisplayedPot spPot = new(350);
    private readonly Label OuvrirPlusTotDebloquageDans = TextPresets.Lilac(size: Theme.NameText).OnOneLine(380);
    private readonly TextPlate OuvrirPlusTotDebloquageDansTemps = TextPlate.Cream("", Theme.TitleText, maxWidth: 400);
    private readonly Tile NbDroplets = new(Icons.Flower, Texts.PotFlowers, width: halfWidth);
    private readonly Tile NbCartes = new(Icons.Cards, Texts.PotCards, width: halfWidth);
    private readonly Image ParentContientAuMoins = Frames.CreamWell(Theme.ContentWidth, 200);
    private readonly Row guarantees = new(48);
    private readonly Button BoutonOuvrir;
    private readonly PriceButton BoutonOuvrirPlusTot, BoutonVIP;

    private TypePot typePot;
    private Routine? countdown;

    /// <summary>Set by the first purchase or opening: the sheet takes only one each time it is shown.</summary>
    private bool CantClickOnPot;

    public GestionFicheAchatPot()
    {
        BoutonOuvrir = new(Texts.OpenPot, ButtonColor.Gold, OuvrirPotOuvrable, halfWidth, Theme.BigButtonHeight) { Name = "open" };
        BoutonOuvrirPlusTot = new(AchatPot, halfWidth, Theme.BigButtonHeight) { ActionText = Texts.OpenSooner, Name = "sooner" };
        BoutonVIP = new(ClickVIP, halfWidth, Theme.BigButtonHeight) { ActionText = Texts.OpenSooner, Name = "vip-button" };
        Body.With(
            Frames.Panel(Theme.ContentWidth, 410).With(
                spPot.At(Align.Center, -210, 6),
                OuvrirPlusTotDebloquageDans.At(Align.Center, 200, 74),
                OuvrirPlusTotDebloquageDansTemps.At(Align.Center, 200, -20)),
            new Row(24) { NbCartes, NbDroplets },
            ParentContientAuMoins.With(
                TextPresets.Soft(Texts.ContainsAtLeast, Theme.BodyText).OnOneLine(800).At(Align.Top, 0, -16),
                guarantees.At(Align.Bottom, 0, 22)),
            new Row(24) { BoutonVIP, BoutonOuvrir, BoutonOuvrirPlusTot });
    }

    /// <summary>
    /// Both states count as growing here: the sheet shows the time left and offers to shorten it.
    /// </summary>
    private static bool IsGrowing => ModelPots.GetEtatPot() is EtatPot.UPGRADABLE or EtatPot.EN_COURS;

    /// <summary>Nothing while the slot is empty.</summary>
    public static void AfficherFicheAchatPot()
    {
        if (ModelPots.pot_magique_type > TypePot.NONE) Open();
    }

    /// <summary>Closes the sheet without the usual pause of all clicks: a pot may open next.</summary>
    public static new void CloseFiche() => instance?.Close(desactiveRaycast: false);

    /// <summary>The cards that a pot promises. If there are mushrooms among them, only those.</summary>
    public static IEnumerable<(TypeCarte Rarity, int Count)> GetGuarantees(InfoPot pot) =>
        pot.nbChampi > 0 ? [(TypeCarte.CHAMPIGNON, pot.nbChampi)] : InfobulleCoffre.GetGuarantees(pot);

    /// <summary>
    /// Sends the sheet's own way out through CloseFiche, so that it too skips the pause of clicks.
    /// </summary>
    protected override void Leave() => CloseFiche();

    protected override void Populate()
    {
        typePot = ModelPots.pot_magique_type;
        CantClickOnPot = false;
        var data = ParamsJeu.GetInfoPot(ModelJoueur.arene, typePot);
        Title = ModelTexte.GetTexte(ModelTexte.POTS_TITRES_TYPE[(int)typePot]);
        PotName.Animate(Frame.Caption, typePot);
        NbDroplets.Value.Text = TextPresets.Times(data.dropletsMin, data.dropletsMax);
        NbCartes.Value.Text = TextPresets.Times(data.nbCartes);
        guarantees.Clear();
        foreach (var (rarity, count) in GetGuarantees(data)) guarantees.Add(InfobulleCoffre.CreateGuarantee(rarity, count));
        // The whole well disappears when the pot promises no particular card, rather than showing
        // its caption over nothing.
        ParentContientAuMoins.Active = guarantees.Children.Count > 0;

        if (typePot is TypePot.FREE_POT or TypePot.EARTHEN_POT or TypePot.GOLDEN_POT)
            SoundManager.CallSound(_IDSon.OuverturePopUpPotNormal, 0.45f);
        else SoundManager.CallSound(_IDSon.OuverturePopUpPotRare, 0.55f);

        // Stops the countdown of an earlier showing, or two of them would update the labels side
        // by side.
        countdown?.Stop();
        countdown = Run(UpdateTimer());
        // The picture is prepared but shrunk to nothing until Emerge, half a second later. A call
        // still pending from an earlier showing is cancelled first, so the pot does not pop out
        // twice.
        spPot.Show(typePot).Hide();
        Cancel(Emerge);
        After(0.5f, Emerge);
        HomeCombatSprite.CallUpdatePots();
        // The finger points at the button that can act now, and its delay of 0.55 s lets the pot
        // start to emerge first.
        var button = IsGrowing ? BoutonOuvrirPlusTot : BoutonOuvrir;
        if (ModelJoueur.OpenPots) GestionDoigtTuto.AfficherDoigtTuto(fingerId, button, new(halfWidth / 4, -20), delay: 0.55f);
    }

    protected override void OnClosing()
    {
        HomeCombatPot.DoShowInfobulleIfNeeded();
        GestionDoigtTuto.MasquerDoigtTuto(fingerId);
        HomeCombatDefile.ManageScroller(true);
    }

    protected override void OnHidden()
    {
        countdown?.Stop();
        Frame.Caption.KillTweens();
    }

    private static void RetourAction(ResultatActionPot resultat)
    {
        // The sheet closes before the result is passed on, so that the opening does not start
        // beneath it.
        CloseFiche();
        HomeCombatPot.CallRetourClick(resultat);
    }

    private void Emerge()
    {
        // The sheet may have been closed during the half second of waiting.
        if (!opened) return;

        SoundManager.CallSound(_IDSon.Pouf1);
        spPot.Emerge();
        spPot.Puff();
    }

    private IEnumerator<Wait> UpdateTimer()
    {
        MajEtats();
        while (IsGrowing)
        {
            // Up to 6000 seconds the labels are renewed each second, above that once a minute.
            // With 6030 left there is one more wait of 60, and from 5970 on the steps are of 1.
            yield return Wait.For(ModelPots.GetTempsRestantOuverture() <= secondsShownBelow ? 1 : 60);

            // When the slot is empty the pot has been bought, and this sheet is closing.
            if (ModelPots.GetEtatPot() != EtatPot.COMMANDABLE) MajEtats();
        }
    }

    private void MajEtats()
    {
        var ready = ModelPots.GetEtatPot() == EtatPot.OUVRABLE;
        var vip = ModelJoueur.IsVIP;
        // A pot that is not growing has no time left to show, so its full growing time is taken
        // instead, and the price below is worked out from the same figure.
        var remaining = IsGrowing ? ModelPots.GetTempsRestantOuverture() : ModelPots.GetTempsTotalOuverture();
        OuvrirPlusTotDebloquageDans.Text = IsGrowing ? Texts.PotReadyIn : Texts.PotGrowsIn;
        OuvrirPlusTotDebloquageDansTemps.Text = Texte.ToTimeMinSec(remaining);

        var price = ParamsJeu.GetPrixDeblocagePot(remaining);
        // A VIP is never shown this price as too high, since the button is unavailable to them and
        // BoutonVIP does the work.
        BoutonOuvrirPlusTot.Show(TextPresets.Number(price), Icons.Gem, affordable: vip || ModelJoueur.gem >= price).Active = IsGrowing;
        BoutonOuvrir.Active = ready;
        // For a VIP the two ordinary buttons are disabled, leaving BoutonVIP as the one way to
        // open or to pay.
        BoutonOuvrir.IsAvailable = BoutonOuvrirPlusTot.IsAvailable = !vip;

        var vipPrice = ModelPots.GetCoutGemVIP();
        BoutonVIP.Active = ModelPaiements.ShowsVip;
        BoutonVIP.Color = vip ? ButtonColor.Green : ButtonColor.Gold;
        BoutonVIP.Icon = vip ? "icons/vip-gold" : "icons/vip-silver";
        // The price appears only while the pot grows and costs something. It is marked as out of
        // reach only for a VIP with too few gems, because for others the button leads to the offer
        // and spends nothing.
        if (IsGrowing && vipPrice > 0) BoutonVIP.Show(TextPresets.Number(vipPrice), Icons.Gem, affordable: !vip || ModelJoueur.gem >= vipPrice);
        else BoutonVIP.Text = ready ? Texts.OpenPot : Texts.VipHalfPrice;
    }

    private void AchatPot()
    {
        if (CantClickOnPot) return;

        CantClickOnPot = true;
        // With a cost of 12 and 10 gems in hand, the sheet gives way to the gem shop and nothing
        // is bought. CantClickOnPot stays up until Populate lowers it at the next showing.
        if (ModelJoueur.gem < ModelPots.GetCoutGemOuverturePot())
        {
            CloseFiche();
            HomeCombatSprite.GoToGems();
            return;
        }

        // Must come before CloseFiche: OnClosing calls DoShowInfobulleIfNeeded, and no bubble is
        // wanted when the pot has just been paid for.
        HomeCombatPot.HasToShowInfobulle = false;
        CloseFiche();
        HomeCombatPot.CallAnimGems();
    }

    private void OuvrirPotOuvrable()
    {
        if (CantClickOnPot) return;

        CantClickOnPot = true;
        HomeCombatPot.CanOuvrePotTrue();
        // The sheet stays open under the overlay until the reply comes, and RetourAction then
        // closes it.
        ScreenLoader.ShowOverlay();
        ActionsPots.ActionPot(RetourAction);
    }

    private void ClickVIP()
    {
        if (!ModelJoueur.IsVIP)
        {
            // Registered before the sheet closes, so that the offer opens on its closing.
            // CantClickOnPot is left alone, as nothing has been bought or opened.
            OnClose.Add(GestionFichePots.OfferVip);
            FichePromo_vip.SetCallAchatPots();
            CloseFiche();
        }
        else if (ModelPots.GetEtatPot() == EtatPot.OUVRABLE) OuvrirPotOuvrable();
        else AchatPot();
    }
}
