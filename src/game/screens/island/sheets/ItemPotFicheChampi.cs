/*
 * Draws one greenhouse place as a card whose picture, caption and button follow from the pot's
 * state. The constructor lays the parts out once and ties the button to the caller's action; Show
 * fills them in and must be called again after a change, since the card does not watch the model
 * itself. A growing pot is the exception, as the end of its countdown calls the sheet's refresh.
 * StoreTint and StorePrice also serve the training camp's card, so that places sold for money look
 * alike in both.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Game.Island;

/// <summary>One place of the greenhouse.</summary>
internal sealed class ItemPotFicheChampi : Image
{
    private const float width = 440;

    private readonly Label caption = TextPresets.Brown().OnOneLine(width - 40).CenteredOn(Align.Top, 0, -44);
    private readonly Image halo = Frames.Halo(340).At(Align.Center, 0, 30);
    private readonly Image ParentPot = Icons.Create("pots/08", 220).At(Align.Center, 0, 36);
    private readonly Image empty = Icons.Create("", 170).At(Align.Center, 0, 10);
    private readonly Label Temps = TextPresets.Brown(size: Theme.SectionText).OnOneLine(width - 40).CenteredOn(Align.Bottom, 0, 74);
    private readonly Button BoutonAchat;

    public ItemPotFicheChampi(Action act) : base(Frames.CreamRow, "place")
    {
        Fill = Fill.Sliced;
        Size = new(width, 470);
        BoutonAchat = new Button("", ButtonColor.Gold, act, width - 48).CenteredOn(Align.Bottom, 0, 72);
        this.With(halo, Frames.Plank(width - 72, 44).CenteredOn(Align.Center, 0, -80), ParentPot, empty, caption, Temps, BoutonAchat);
    }

    /// <summary>Grey where there is no store: whoever presses it is told so.</summary>
    public static ButtonColor StoreTint => ModelPaiements.HasPlayMoneyStore ? ButtonColor.Green : ButtonColor.Grey;

    /// <summary>The store's price; "Buy" where there is none.</summary>
    public static string StorePrice(ModelOffreGems? offer) => offer is { prix.Length: > 0 } ? offer.prix : Texts.BuyPlace;

    public void Show(IACSlotPot slot)
    {
        // The state is looked up by position; the slot itself only supplies the end time for the
        // countdown below.
        var state = IACFermeAuxChampis.GetEtatPot(slot.position);
        (Source, empty.Source, caption.Text, BoutonAchat.Color, BoutonAchat.Text) = state switch
        {
            EtatPotChampi.COMMANDABLE => (Frames.CreamRow, "island/soil", Texts.FreePlace, ButtonColor.Gold, Texts.OrderPot),
            EtatPotChampi.EN_COURS => ("frames/row-mushroom", "", Texts.GrowingPlace, ButtonColor.Grey, ""),
            EtatPotChampi.OUVRABLE => (Frames.GoldRow, "", Texts.ReadyPlace, ButtonColor.Blue, Texts.OpenPot),
            EtatPotChampi.CASSE => (Frames.CreamRow, "island/shards", Texts.BrokenPlace,
                Chillies.GetPriceColor(IACFermeAuxChampis.CoutAchatPot, wands: 0),
                $"{Texts.Repair} {Chillies.FormatPrice(IACFermeAuxChampis.CoutAchatPot)}"),
            _ => ("frames/well-cream", Icons.Padlock, Texts.ExtraPlace, StoreTint, StorePrice(ModelPaiements.OffreIACSlotFerme)),
        };
        // Pot and substitute picture share the middle of the card, so one is active exactly when
        // the other is not. The blank source of a growing or ready pot is therefore never seen.
        ParentPot.Active = state is EtatPotChampi.EN_COURS or EtatPotChampi.OUVRABLE;
        empty.Active = !ParentPot.Active;
        halo.Active = BoutonAchat.Click.vibre = state == EtatPotChampi.OUVRABLE;
        BoutonAchat.Active = state != EtatPotChampi.EN_COURS;
        // The time sits almost where the button does (74 against 72), which is why a growing pot
        // hides its button.
        if (state == EtatPotChampi.EN_COURS) Temps.CountDown(slot.echeance, onEnd: Fiche_Champis_Pots.RefaireCaPropre);
        else Temps.Freeze("");
    }
}
