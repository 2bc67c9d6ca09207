/*
 * Carries out one request on a player's island. Begin must come first: it sets up a new island,
 * adds missing places, counts the harvest and buys the upgrades that the client made by itself.
 * The action methods then check the form against the rules, take the payment, change IslandState
 * and answer with a status word. Refusals are ordinary answers, given before the action has
 * changed anything, though what Begin did stays done.
 */
namespace Pellomar.Server;

/// <summary>One request on an island whose harvest has been counted, and whose upgrades made on the client have been paid.</summary>
internal sealed partial class IslandVisit(Request request)
{
    private const string ok = "OK";

    public IslandState Island { get; } = request.Player.Part<IslandState>();

    private Player Player => request.Player;
    private Form Form => request.Form;
    private int Now => request.Now;
    private IslandRules Rules => request.Rules.Island;
    private IslandNumbers Numbers => request.Rules.Numbers<IslandNumbers>("island");
    private List<JsonMap> BoosterOffers => request.Rules.Section("boutique").GetRecords("offres_booster", offer => offer) ?? [];

    public static IslandVisit Begin(Request request)
    {
        var visit = new IslandVisit(request);
        // CountedAt doubles as the mark of a first visit.
        if (visit.Island.CountedAt == 0) visit.Initialize();
        visit.Island.AddMissingPlaces(visit.Rules, visit.BoosterOffers.Count);
        // Before the upgrades: past minutes count at the old levels, and what has grown can help
        // to pay for the new ones.
        visit.Island.Harvest(visit.Rules.Production, visit.Now);
        visit.TakeUpgrades();
        return visit;
    }

    public JsonMap Saved() => new(Status(ok)) { ["boostsmaj"] = Island.BoostsToJson() };

    public JsonMap Hire()
    {
        var zone = Form.Int("num_production", 0, IleProduction.ZoneCount - 1);
        var place = Form.Int("num_ouvrier");
        var levels = Island.Workers[zone];
        // Places are filled in order: with levels 3, 1, 0, 0 only place 2 can be hired.
        if (place != levels.IndexOf(0) || Rules.Production.GetUnit(zone, place) is not { } worker) return Status("travailleur_max");
        if (Pay(worker.cout_deblocage, worker.baguette_deblocage, "pas_assez_piment", "pas_assez_magic_point") is { } no) return no;

        // From level 1 on the worker produces, and RaiseWorker may raise it.
        levels[place] = 1;
        return new(Paid(worker.cout_deblocage)) { ["zone"] = zone, ["num"] = place, ["niv"] = levels[place] };
    }

    public JsonMap UpgradeCastle()
    {
        if (!Rules.Costs.CanUpgrade(Island.Castle)) return Status("niv_max");

        // The price is that of the level to come, here and for the wands.
        var price = Rules.Castle.GetCoutUpgrade(Island.Castle + 1);
        if (Pay(price, Rules.Costs.GetCoutUpgradeBaguette(Island.Castle + 1), "pas_assez_de_piment") is { } no) return no;

        return new(Paid(price)) { ["niv_chateau"] = ++Island.Castle };
    }

    public JsonMap UpgradeBarracks()
    {
        if (!Rules.Costs.CanUpgrade(Island.Barracks)) return Status("niv_max");

        var price = IleCaserne.GetCoutUpgrade(Rules.Costs, Island.Barracks + 1);
        if (Pay(price, Rules.Costs.GetCoutUpgradeBaguette(Island.Barracks + 1), "pas_assez_de_piments") is { } no) return no;

        // Raised only once paid; the answer names the new level.
        return new(Paid(price)) { ["niv_caserne"] = ++Island.Barracks };
    }

    public JsonMap PlaceReinforcements()
    {
        var wanted = Form.Ints("liste_fruits");
        // The form must name every place of the present level, the empty ones too.
        if (wanted.Length != Rules.Barracks.GetPlaceCount(Island.Barracks)) return Status("out_of_bound");
        if (!wanted.All(fighter => fighter == IleCaserne.Empty || IsRecruit(fighter))) return Status("carte_non_utilisable");
        // If fitting would change the list, it needs more nectar than this level gives. It is
        // refused whole, not trimmed.
        if (!Rules.Barracks.FitToLevel(wanted, Island.Barracks, request.Rules.Nectar).SequenceEqual(wanted))
            return Status("pas_assez_de_nectar");

        Island.Reinforcements = [.. wanted];
        return Status(ok);

        bool IsRecruit(int fighter) => Rules.Barracks.fruits_utilisables.Contains(fighter) && Player.Card(CardId.Fighter(fighter)) is not null;
    }

    public JsonMap BuyBooster()
    {
        var (number, offer) = Booster();
        if (!Player.TryPay(gems: offer.GetInt("gems"))) return Status("pas_assez_de_gem");

        // Boosters are counted by the offer's index in the shop, so reordering the offers would
        // change what players hold.
        Island.Boosters[number]++;
        return new(Status(ok)) { ["liste_boosts"] = Island.Boosters };
    }

    /// <summary>A booster of the same strength that is still running lasts longer for it.</summary>
    public JsonMap UseBooster()
    {
        var (number, offer) = Booster();
        if (Island.Boosters[number] < 1) return Status("pas_de_booster");

        var strength = offer.GetInt("multiplicateur");
        // Harvest has removed the boosts that ended, so one found here still runs. At 1000, with a
        // duration of 600, one that ends at 1300 is extended to 1900; without it the end is 1600.
        var from = Island.Boosts.Find(boost => boost.Multiplicateur == strength)?.Echeance ?? Now;
        Island.Boosters[number]--;
        // Leaves one boost for each strength; those of other strengths run on beside it.
        Island.Boosts.RemoveAll(boost => boost.Multiplicateur == strength);
        Island.Boosts.Add(new(strength, from + offer.GetInt("duree")));
        return new(Status(ok)) { ["liste_boosts"] = Island.Boosters, ["boosts"] = Island.BoostsToJson() };
    }

    private static JsonMap Status(string word) => new() { ["status"] = word };

    /// <summary>
    /// Only reports the price: the caller has already charged it.
    /// </summary>
    private static JsonMap Paid(double chillies) => new(Status(ok)) { ["cout_piment"] = chillies };

    /// <returns>The refusal, with nothing paid; null once both are.</returns>
    private JsonMap? Pay(double chillies, int wands, string noChillies, string noWands = "pas_assez_de_baguettes")
    {
        // Checked before the wands are taken, and deducted only after, so that a refusal for
        // either leaves both untouched.
        if (chillies > Island.Stock) return Status(noChillies);
        if (!Player.TryPay(wands: wands)) return Status(noWands);

        Island.Stock -= chillies;
        return null;
    }

    private (int Number, JsonMap Offer) Booster()
    {
        var offers = BoosterOffers;
        var number = Form.Int("num_booster", 0, offers.Count - 1);
        return (number, offers[number]);
    }

    private void Initialize()
    {
        // Harvest then finds no time passed, and adds nothing on the first visit.
        Island.CountedAt = Now;
        Island.Stock = Numbers.FirstChillies;
        // One farm with one worker at level 1; AddMissingPlaces fills in the rest at 0.
        Island.Workers = [[1]];
        // A list of its own, since buying and using boosters changes it.
        Island.Boosters = [.. Numbers.FirstBoosters];
        Island.Castle = Island.Barracks = 1;
    }

    // The stock that the client names is never believed: each level that it names is bought here, for as long as ours pays for it.
    private void TakeUpgrades()
    {
        // Farms and places beyond the island's own are ignored, and a missing list buys nothing.
        // Workers come before the barracks, so they have first call on the stock.
        foreach (var (zone, named) in (Form.Document.GetList("niv_production") ?? []).Take(Island.Workers.Count).Index())
            foreach (var (place, level) in (named as JsonList ?? []).Take(Island.Workers[zone].Count).Index())
                RaiseWorker(zone, place, level as long? ?? throw Refusal.BadField("niv_production"));

        var barracks = Form.OptionalInt("niv_caserne");
        // Stops at the first level that costs wands, which only UpgradeBarracks can buy: from 3
        // with 6 named, and wands needed for 5, it ends at 4. A missing field compares as false.
        // TryPay stands last because it takes the chillies.
        while (Island.Barracks < barracks && Rules.Costs.CanUpgrade(Island.Barracks)
            && Rules.Costs.GetCoutUpgradeBaguette(Island.Barracks + 1) == 0
            && Island.TryPay(IleCaserne.GetCoutUpgrade(Rules.Costs, Island.Barracks + 1)))
            Island.Barracks++;
    }

    private void RaiseWorker(int zone, int place, long wanted)
    {
        var levels = Island.Workers[zone];
        // One level at a time, and never down. From level 2 with 5 named, a stock of 100 and
        // prices of 40, 45 and 50, it pays twice and stops at 4 with 15 left. A place at 0 must be
        // hired first.
        while (levels[place] > 0 && levels[place] < wanted && Rules.Production.CanUpgrade(levels[place])
            && Island.TryPay(Rules.Production.CoutUpgrade(Rules.Production.GetUnit(zone, place), levels[place])))
            levels[place]++;
    }

    internal sealed record IslandNumbers(double FirstChillies, int[] FirstBoosters, int PotSeconds);
}
