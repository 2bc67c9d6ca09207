/*
 * Runs the training camp: a grid of places above the price and duration of a training. A click
 * goes to Touch, which collects, buys a place or asks for a card, depending on the state of that
 * place. Every reply ends in EndAction, and a successful collection also announces the copies and
 * updates the menu's cards and notices.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using static Pellomar.Game.Params.ParamsIleAuxChampis;

namespace Pellomar.Game.Island;

/// <summary>The training camp: a card goes in, copies of it come out.</summary>
public sealed class Fiche_Champis_Sceptre : PlacesSheet<Fiche_Champis_Sceptre>
{
    private readonly Tile price = new("icons/training", Texts.TrainingPrice);
    private readonly Tile duration = new(Icons.Clock, Texts.TrainingDuration);
    private readonly Grid grid = new(columns: 3, Theme.Gap);
    private readonly List<TrainingItem> places = [];

    public Fiche_Champis_Sceptre() : base(Texts.TrainingCamp) =>
        parentChoix.With(TextPresets.Brown(Texts.CampText).AsParagraph(), grid, new Row(Theme.Gap) { price, duration });

    public static void AfficherFicheChampisSceptres() => Open();

    protected override void ShowValues()
    {
        price.Value.Text = Chillies.FormatPrice(IACCampEntrainement.CoutEntrainement, IACCampEntrainement.CoutEntrainementBaguette);
        duration.Value.Text = Countdown.Duration(Rules.Training.duree_entrainement);
        // Items are kept between refreshes and created only for places that have none yet, so the
        // positions of items and slots must keep matching.
        foreach (var slot in IACCampEntrainement.Slots.Skip(places.Count))
        {
            places.Add(new(() => Touch(slot.position), Refresh));
            grid.Add(places[^1]);
        }

        foreach (var (item, slot) in places.Zip(IACCampEntrainement.Slots)) item.Show(slot);
    }

    private void Touch(int place)
    {
        // The state is read at the moment of the click, so a training that ended since the last
        // refresh is treated as it now stands.
        switch (IACCampEntrainement.GetEtatSlot(place))
        {
            case EtatSlotEntrainement.PRET:
                ActionsEntrainement.Collecter(place, OnCollected);
                break;
            case EtatSlotEntrainement.PAYANT:
                // The reply itself is ignored. A message appears only where no store offer exists;
                // otherwise the sheet is just refreshed.
                ActionsEntrainement.AchatSlot(_ => EndAction(ModelPaiements.OffreIACSlotTrain is null ? Texts.NotForSale : null));
                break;
            default:
                // Only cards of a type the camp accepts are listed; Train then sends the chosen
                // one with the place that was touched.
                Choose(Texts.ChooseTrainee, card => IleEntrainement.Accepts(card.typeCarte), Train);
                break;
        }

        void Train(ModelFruitJoueur card) =>
            ActionsEntrainement.StartTraining(card.modelFruit!, place, reply => EndAction(IslandRefusal.Of(reply)));
    }

    private void OnCollected(ResultatCollecter reply)
    {
        EndAction(IslandRefusal.Of(reply));
        if (IsDestroyed || reply != ResultatCollecter.OK) return;

        // The reply carries only a status, so the card and the number of copies are read from
        // FromServicesIAC. The name is null if the player's list lacks that card.
        var name = ModelFruitsJoueur.GetFruitJoueur(FromServicesIAC.collecte_entranement_no_fruit)?.nom;
        AffichageInfos.AfficheMessage(Texts.CopiesReceived.With("nom", name).With("nb", FromServicesIAC.collecte_entranement_nb_cartes));
        SoundManager.CallSound(_IDSon.OuvertureCartePot);
        MenuViewSprite.ForceMajCartes();
        MenuViewSprite.MajNotifs();
    }
}
