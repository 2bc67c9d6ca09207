using System.Net;
using System.Net.Sockets;
using System.Text;
using Pellomar.Server;
using static Pellomar.Trials.Ledger;

namespace Pellomar.Trials;

public enum Act { Receipt, Purchase, Upgrade, Donation, Result }

/// <summary>
/// A player who buys, upgrades, gives and plays without a pause, and books what each act must bring. As in the game, a form is posted
/// again until it is answered, and no event is sent twice.
/// </summary>
public sealed class Customer(RemotePlayer player, Ledger ledger, Random random)
{
    private const int arena = 12, plenty = 100_000_000, replayBytes = 30_000;

    private static readonly Rules rules = Rules.Default;
    private static readonly JsonMap shop = rules.Section("boutique");
    private static readonly CardId gift = rules.Cards.First(card => card.Rarity == TypeCarte.COMMON).Id;
    private static readonly int usualCups = rules.Arenas[arena - 1].Cups + 100;

    private Func<Task<JsonMap>>? unanswered;
    private int receipts;

    /// <summary>Told when an act leaves for the server.</summary>
    public Action<Act>? Sending { get; set; }

    /// <summary>The act that has left and is not answered yet.</summary>
    public Act? InFlight { get; private set; }

    private int Id => player.Account.Id;

    /// <summary>The customer's request for cards in the clan's chat.</summary>
    private int Wish { get; set; }

    /// <summary>Makes the player so rich that nothing is ever too dear.</summary>
    public static void Endow(Player player)
    {
        SamplePlayer.InArena(arena)(player);
        player.AddGems(plenty);
        player.AddFlowers(plenty);
        foreach (var card in rules.Cards) player.Put(new(card.Id, card.FirstLevel, plenty));
    }

    /// <summary>Finds the server at its new address.</summary>
    /// <returns>When the server answered the form that had to be posted again, in unix seconds; null without one.</returns>
    public async Task<int?> ComeBack(Uri server)
    {
        player.Server = server;
        var reply = unanswered is null ? null : await unanswered();
        InFlight = null;
        return reply?.GetInt("heure");
    }

    public async Task<IEnumerable<(int, string, long)>> Holdings() =>
        Read(Id, (await Post(Service.Menu, player.Account.Fields(MenuRequest.Home))).GetDictionary(Service.Menu.Root!)!);

    public async Task AskForCards()
    {
        await player.Connect();
        await player.Emit(ClanEvents.AskCards, new() { ["no_carte_demandee"] = gift.Number, ["type_carte_demandee"] = gift.Kind });
        JsonMap? item;
        do item = (await player.Hear(ClanEvents.AskCards)).GetDictionary(ClanEvents.Room);
        while (item.GetInt(0, "joueur_unique", "no_joueur_club") != Id);
        Wish = item.GetInt(0, "chat_ID_unique", "ID_chat_event");
    }

    /// <summary>Does one act after the other until the server is gone.</summary>
    public async Task Live(IReadOnlyList<Customer> clan)
    {
        var mates = clan.Where(mate => mate != this).ToArray();
        Func<Task>[] acts = [Redeem, BuyFlowers, BuyPot, Upgrade, () => Donate(Any(mates)), Play];
        try
        {
            while (true) await Any(acts)();
        }
        catch (Exception error) when (RemotePlayer.IsCut(error)) { }
    }

    /// <summary>Every other time the store hands out the last receipt again, as it does after a start of the game.</summary>
    private Task<JsonMap> Redeem()
    {
        var isNew = receipts == 0 || random.Next(2) == 0;
        if (isNew) receipts++;
        var pack = (JsonMap)shop.GetList("pack_ACHAT")![receipts % 3]!;
        var product = pack.GetString("id_offre_android")!;
        var transaction = $"{Id}-{receipts}";
        return Ask(
            Act.Receipt, Service.Shop, ShopRequest.BuyOffer,
            [("id_pack", product), ("plateforme_id", transaction), ("receipt", PlayMoneyReceipt.For(product, transaction))],
            _ => isNew ? [Own(Gems, pack.GetInt("gems"))] : []);
    }

    private Task<JsonMap> BuyFlowers() => Buy(ShopRequest.BuyFlowers, "pack_FLEUR", (pack, _) => [Own(Flowers, pack.GetInt("droplets"))]);

    private Task<JsonMap> BuyPot() => Buy(ShopRequest.BuyPot, "pack_POT", (_, answer) =>
    {
        var pot = answer.GetDictionary("resultat_transaction");
        var lots = pot.GetRecords("lots_a_livrer", lot =>
            Own(Copies(lot.GetString("type_client")!, lot.GetInt("num")), lot.GetInt("quant")));
        return [Own(Flowers, pot.GetInt("droplets_a_livrer")), Own(Gems, pot.GetInt("gems_a_livrer")), .. lots ?? []];
    });

    private Task<JsonMap> Buy(ShopRequest requestKind, string list, Func<JsonMap, JsonMap?, Entry[]> goods)
    {
        var (place, pack) = Any([.. shop.GetList(list)!.Cast<JsonMap>().Index()]);
        return Ask(
            Act.Purchase, Service.Shop, requestKind, [("num_offre_choisie", place)],
            answer => [.. goods(pack, answer), Own(Gems, -pack.GetInt("gems"))]);
    }

    private Task Upgrade()
    {
        var card = rules.Cards.MinBy(LevelOf)!;
        if (rules.Upgrades.ElementAtOrDefault(LevelOf(card) + 1) is not { } step) return Task.CompletedTask;

        var (kind, number) = (card.Id.Kind, card.Id.Number);
        return Ask(Act.Upgrade, Service.Cards, CardsRequest.Upgrade, [("fruit_to_upgrade", number), ("type_fruit", kind)], _ =>
        [
            Own(Level(kind, number), 1), Own(Copies(kind, number), -step.GetNBCarteUpgrade(card.Rarity)), Own(Flowers, -step.droplets),
            Own(Xp, step.xp),
        ]);

        int LevelOf(CardRule rule) => ledger.Amount(Id, Level(rule.Id.Kind, rule.Id.Number));
    }

    private Task Donate(Customer mate)
    {
        var terms = ClanNumbers.Gifts(rules, gift, arena);
        var copies = Copies(gift.Kind, gift.Number);
        Entry[] effect = [Own(Xp, terms.don_xp), Own(Flowers, terms.don_droplets), Own(copies, -1), mate.Own(copies, 1)];
        return Risk(Act.Donation, effect, async () =>
        {
            await player.Emit(ClanEvents.Give, new() { ["ID_chat_event"] = mate.Wish, ["quantite_donnee"] = 1 });
            return (await player.Hear(ClanEvents.Give + ClanEvents.Answer)).GetValue("status") is "OK";
        });
    }

    /// <summary>Wins and loses so as to stay in the same arena.</summary>
    private async Task Play()
    {
        await player.Emit(MasterEvents.Search, new() { ["version"] = MasterEvents.Version, ["force_ia"] = 1 });
        using var referee = new TcpClient();
        await referee.ConnectAsync(IPAddress.Loopback, (await player.Hear(MasterEvents.GameServer)).GetInt("game_server_port"));
        using var news = new StreamReader(referee.GetStream());

        // The kill may cut a line in the middle.
        var setUp = Json.TryParse(await Next()) as JsonMap ?? throw new EndOfStreamException();
        var botCups = setUp.GetInt(0, "profil_ia", "coupes");

        var cups = ledger.Amount(Id, Cups);
        var wins = cups < usualCups;
        var result = new RefereeResult(wins ? 1 : -1, wins ? 2 : 0, GuestStars: 1, random.GetItems<byte>([0, 1, 2, 3], replayBytes));
        var due = MatchNumbers.Of(rules).Reward(wins ? Outcome.Won : Outcome.Lost, result.HostStars, cups, botCups, rules.ArenaAt(cups));
        await Risk(Act.Result, [Own(Cups, due.Cups), Own(Flowers, due.Flowers), Own(Wins, wins ? 1 : 0)], async () =>
        {
            await referee.GetStream().WriteAsync(Encoding.UTF8.GetBytes(result.ToLine() + '\n'));
            return RefereeLine.Parse(await Next()) is RefereeRewards ? true : throw new EndOfStreamException();
        });

        Task<string?> Next() => news.ReadLineAsync().WaitAsync(RemotePlayer.Timeout);
    }

    /// <summary>A request, which must act once however often it is posted.</summary>
    private Task<JsonMap> Ask(Act act, Service service, Enum requestKind, (string, object)[] fields, Func<JsonMap?, Entry[]> effect)
    {
        var form = player.Account.Fields(requestKind, fields);
        Send(act);
        unanswered = async () =>
        {
            var reply = await Post(service, form);
            unanswered = null;
            InFlight = null;
            ledger.Book(effect(reply.GetDictionary(service.Root!)));
            return reply;
        };
        return unanswered();
    }

    /// <summary>An act that is sent once. Without an answer it stays in doubt.</summary>
    /// <param name="attempt">False when the rules refuse it.</param>
    private async Task Risk(Act act, Entry[] effect, Func<Task<bool>> attempt)
    {
        Send(act);
        try
        {
            if (await attempt()) ledger.Book(effect);
            InFlight = null;
        }
        catch (Exception error) when (RemotePlayer.IsCut(error))
        {
            ledger.Doubt(effect);
            throw;
        }
    }

    private async Task<JsonMap> Post(Service service, Dictionary<string, string> fields)
    {
        using var form = new FormUrlEncodedContent(fields);
        var text = await player.Post(service, form);
        return Json.TryParse(text) is JsonMap reply && reply.ContainsKey(service.Root!)
            ? reply
            : throw new InvalidDataException($"An honest request to {service.Script} is refused: {text}");
    }

    private void Send(Act act)
    {
        InFlight = act;
        Sending?.Invoke(act);
    }

    private Entry Own(string holding, long change) => new(Id, holding, change);

    private T Any<T>(T[] choices) => choices[random.Next(choices.Length)];
}
