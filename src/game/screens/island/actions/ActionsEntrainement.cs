/*
 * Starts a training, collects a finished one and buys a further training place from the store.
 * Each of the three has its own PendingAction: a collection can run beside a start, but a second
 * start is refused until the first is answered. Checks against the models answer at once through
 * OnComplete. What passes them goes to the server, and a local Reply function maps the status text
 * to the enum.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Web;
using static Pellomar.Game.Models.IACCampEntrainement;
using static Pellomar.Game.Models.ModelIleAuxChampis;

namespace Pellomar.Game.Island;

public enum ResultatStartTraining
{
    OK, non_commandable, pas_assez_de_piments, pas_assez_de_baguettes, carte_non_entrainable, autre_action_en_cours, erreur,
}

public enum ResultatCollecter { OK, pas_pret, autre_action_en_cours, erreur }

public static class ActionsEntrainement
{
    private static readonly PendingAction<ResultatStartTraining> start = new();
    private static readonly PendingAction<ResultatCollecter> collecting = new();
    private static readonly PendingAction<ResultatAchatSlotPot> purchase = new();

    public static void StartTraining(ModelFruit fruit, int position, Action<ResultatStartTraining> OnComplete)
    {
        // The first test that fails decides the answer. IsLoaded comes before any look at the
        // slots or costs, and chillies come before wands, so a player short of both is told
        // pas_assez_de_piments. A cost equal to the stock passes.
        if (start.IsBusy) OnComplete(ResultatStartTraining.autre_action_en_cours);
        else if (!IsLoaded) OnComplete(ResultatStartTraining.erreur);
        else if (GetEtatSlot(position) != EtatSlotEntrainement.COMMANDABLE) OnComplete(ResultatStartTraining.non_commandable);
        else if (!IleEntrainement.Accepts(fruit.type)) OnComplete(ResultatStartTraining.carte_non_entrainable);
        else if (CoutEntrainement > NBPiments) OnComplete(ResultatStartTraining.pas_assez_de_piments);
        else if (CoutEntrainementBaguette > ModelJoueur.magic_point) OnComplete(ResultatStartTraining.pas_assez_de_baguettes);
        else start.Send(new PHP_IAC_Training_StartTraining { no_fruit = fruit.num, position = position }, OnComplete, Reply);

        // Runs only after the reply has reached the models, since the status field is filled by
        // it. A text not listed here counts as erreur.
        static ResultatStartTraining Reply() => FromServicesIAC.status_action_entrainement switch
        {
            "OK" => ResultatStartTraining.OK,
            "carte_non_entrainable" => ResultatStartTraining.carte_non_entrainable,
            "pas_assez_de_baguettes" => ResultatStartTraining.pas_assez_de_baguettes,
            "pas_assez_de_piments" => ResultatStartTraining.pas_assez_de_piments,
            "slot_non_commandable" => ResultatStartTraining.non_commandable,
            _ => ResultatStartTraining.erreur,
        };
    }

    public static void Collecter(int position, Action<ResultatCollecter> OnComplete)
    {
        // Only a slot in state PRET is sent on, and the server may still answer pas_pret.
        if (collecting.IsBusy) OnComplete(ResultatCollecter.autre_action_en_cours);
        else if (!IsLoaded) OnComplete(ResultatCollecter.erreur);
        else if (GetEtatSlot(position) != EtatSlotEntrainement.PRET) OnComplete(ResultatCollecter.pas_pret);
        else collecting.Send(new PHP_IAC_Training_Collecter { position = position }, OnComplete, Reply);

        static ResultatCollecter Reply() => FromServicesIAC.status_action_entrainement switch
        {
            "OK" => ResultatCollecter.OK,
            "pas_pret" => ResultatCollecter.pas_pret,
            _ => ResultatCollecter.erreur,
        };
    }

    /// <summary>One more place, from the store.</summary>
    public static void AchatSlot(Action<ResultatAchatSlotPot> OnComplete) =>
        purchase.BuyPlace(ModelPaiements.OffreIACSlotTrain, HasSlotPayant, OnComplete);

    /// <summary>
    /// Forgets the callbacks of all three kinds, so none stays busy after a reset.
    /// </summary>
    public static void ResetStatics()
    {
        start.Forget();
        collecting.Forget();
        purchase.Forget();
    }
}
