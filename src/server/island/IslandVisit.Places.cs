/*
 * Runs the places that need time, through one cycle each: order, wait, then open or collect. An
 * action finds its place by the form's "position", asks for its state at the request's Now, and
 * puts a new record into the island's list. No timer is involved: an order stores its end time,
 * and a later request compares it with the clock. The two Add methods open a further place and
 * take no payment themselves.
 */
namespace Pellomar.Server;

// The places where something takes its time: pots grow, cards train.
internal sealed partial class IslandVisit
{
    /// <summary>
    /// Looked up in the list at each use, so after a replacement it gives the new record.
    /// </summary>
    private IACSlotPot Pot => Island.Pots[Form.Int("position", 0, Island.Pots.Count - 1)];

    private IACSlotEntrainement TrainingSlot => Island.Camp[Form.Int("position", 0, Island.Camp.Count - 1)];

    public JsonMap OrderPot()
    {
        if (Pot.GetState(Now) != EtatPotChampi.COMMANDABLE) return RefusePot("pot_non_commandable");

        // Keeps the use count and sets only the end: ordered at 1000 with PotSeconds at 600, it is
        // due at 1600.
        Island.Pots[Pot.position] = Pot with { echeance = Now + Numbers.PotSeconds };
        return WithPots(Status(ok));
    }

    public JsonMap OpenPot()
    {
        // An end time that is set means a pot was ordered and is still growing; without one there
        // is nothing to open.
        if (Pot.GetState(Now) != EtatPotChampi.OUVRABLE) return RefusePot(Pot.echeance > 0 ? "pot_non_ouvrable" : "pas_de_pot");

        var used = Pot.nb_used + 1;
        // The new record drops the end time. If max_use_slot were 3, a place used twice would
        // reach 3 here and become Broken, to be used again only after Repair.
        Island.Pots[Pot.position] = new(Pot.position, used < Rules.Farm.max_use_slot ? used : IACSlotPot.Broken);
        return WithPots(new(Player.OpenPot(TypePot.MUSHROOM_POT).ToAnswer()) { ["status"] = ok });
    }

    public JsonMap Repair()
    {
        if (Pot.GetState(Now) != EtatPotChampi.CASSE) return RefusePot("slot_non_casse");

        // Priced by the repairs made so far on the whole island, not on this place, so the count
        // goes up only after payment.
        var price = IleFermeAuxChampis.GetCoutAchatSlot(Rules.Costs, Rules.Costs.NextLvl(Island.Repairs));
        if (!Island.TryPay(price)) return WithPots(Status("pas_assez_de_piment"));

        Island.Repairs++;
        Island.Pots[Pot.position] = new(Pot.position, nb_used: 0);
        return WithPots(Paid(price));
    }

    /// <summary>Null when the player has them all.</summary>
    public JsonMap? AddPotPlace()
    {
        // The first place in list order that is still for sale.
        if (Island.Pots.Find(pot => pot.GetState(Now) == EtatPotChampi.PAYANT) is not { position: var place }) return null;

        Island.Pots[place] = new(place, nb_used: 0);
        return new() { ["type_transaction"] = "offre_iac_ferme", ["iac_ferme"] = Island.PotsToJson() };
    }

    public JsonMap Train()
    {
        var card = CardId.Fighter(Form.Int("no_fruit"));
        if (TrainingSlot.GetState(Now) != EtatSlotEntrainement.COMMANDABLE) return WithCamp(Status("slot_non_commandable"));
        // The player must hold the card, the rules must know it, and its rarity must be one that
        // can train.
        if (Player.Card(card) is null || request.Rules.Card(card) is not { } rule || !IleEntrainement.Accepts(rule.Rarity))
            return Status("carte_non_entrainable");

        var level = Rules.Costs.NextLvl(Island.Trainings);
        var price = IleEntrainement.GetCoutEntrainement(Rules.Costs, level);
        // The last check, since it takes the payment: the slot and the card are settled by now,
        // and nothing after it refuses.
        if (Pay(price, Rules.Costs.GetCoutUpgradeBaguette(level), "pas_assez_de_piments") is { } no) return no;

        Island.Trainings++;
        Island.Camp[TrainingSlot.position] = new(TrainingSlot.position, card.Number, Now + Rules.Training.duree_entrainement);
        return WithCamp(Paid(price));
    }

    public JsonMap Collect()
    {
        if (TrainingSlot.GetState(Now) != EtatSlotEntrainement.PRET) return WithCamp(Status("pas_pret"));

        // The card comes from the slot, not from the form, and is read before the slot is freed
        // below.
        var card = CardId.Fighter(TrainingSlot.no_fruit);
        // Train raised the count after setting its price, so one less gives the level at which the
        // latest training was paid.
        var copies = Rules.Training.GetCopyCount(request.Rules.Card(card)!.Rarity, Rules.Costs.NextLvl(Island.Trainings - 1));
        Player.AddCards(card, copies);
        Island.Camp[TrainingSlot.position] = new(TrainingSlot.position, IACSlotEntrainement.Free);
        return WithCamp(new(Status(ok)) { ["nb_cartes_recues"] = copies, ["no_fruit"] = card.Number });
    }

    /// <inheritdoc cref="AddPotPlace"/>
    public JsonMap? AddTrainingPlace()
    {
        if (Island.Camp.Find(slot => slot.GetState(Now) == EtatSlotEntrainement.PAYANT) is not { position: var place }) return null;

        Island.Camp[place] = new(place, IACSlotEntrainement.Free);
        return new() { ["type_transaction"] = "offre_iac_entrainement", ["iac_entrainement"] = Island.CampToJson() };
    }

    /// <summary>
    /// A place that is for sale or broken is reported as such, whatever word the caller brings.
    /// </summary>
    private JsonMap RefusePot(string otherwise) => WithPots(Status(Pot.GetState(Now) switch
    {
        EtatPotChampi.PAYANT => "slot_achetable",
        EtatPotChampi.CASSE => "slot_casse",
        _ => otherwise,
    }));

    /// <summary>
    /// Call it after the change: the pots are written out as they are at that moment.
    /// </summary>
    private JsonMap WithPots(JsonMap answer) => new(answer) { ["ferme_aux_champis"] = Island.PotsToJson() };

    private JsonMap WithCamp(JsonMap answer) => new(answer) { ["entrainement"] = Island.CampToJson() };
}
