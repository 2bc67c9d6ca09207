using Pellomar.Game.Match.Net;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>What happens between the game and its server while it is enabled. It changes every few seconds.</summary>
public sealed class Weather : Component
{
    /// <summary>The number of the refusals made here, which no server has.</summary>
    private const int ourRefusal = 4242;

    /// <summary>Seconds. The game posts again after five, and gives up at the second time.</summary>
    private const float longestDelay = 4.5f, shortestSpell = 8;

    private readonly TestServer server;
    private readonly TestClient[] mates;
    private readonly Random random;
    private readonly List<Post> refused = [];
    private Spell spell;
    private int deliveryFrame;

    public Weather(TestServer server, TestClient[] mates, Random random)
    {
        this.server = server;
        this.mates = mates;
        this.random = random;
        var open = MasterSocketIO.Ouvrir;
        MasterSocketIO.Ouvrir = (address, options) => new SlowLink(open(address, options), this);
    }

    private enum Spell { Fair, LateReplies, OneRefusal, OneLoss, BrokenLink, EmptyPurse, FullPurse, Chatter, Absence }

    public int Late { get; private set; }

    public int Refused => refused.Count;

    private bool HoldsBack => Enabled && spell == Spell.LateReplies && Time.Frame > deliveryFrame + 1;

    /// <summary>
    /// The game logs a refusal, and is right to: ours, also in place of a replay, and that of a pot for gems that have vanished.
    /// </summary>
    public bool Explains(string error) =>
        error.Contains($"({ourRefusal})", StringComparison.Ordinal) || error.Contains($"ID: {ourRefusal} ", StringComparison.Ordinal)
        || error.Contains(":pas_assez_de_gem", StringComparison.Ordinal)
        || (error.Contains("RetourLancerReplay", StringComparison.Ordinal)
        && refused.Exists(post => post.Is(Service.Match, "demande_replay")));

    public static void FillThePurse(Player player)
    {
        player.Gems = 5000;
        player.Flowers = 100_000;
        player.AddWands(100);
    }

    protected override void OnEnable() => Run(Change());

    protected override void OnDisable()
    {
        StopRoutines();
        Clear();
    }

    private IEnumerator<Wait> Change()
    {
        while (true)
        {
            var end = Time.UnscaledNow + shortestSpell * (1 + random.NextSingle());
            Begin();
            while (Time.UnscaledNow < end)
            {
                yield return Wait.ForReal(longestDelay * MathF.Pow(random.NextSingle(), 2));
                Deliver();
            }

            Clear();
        }
    }

    private void Begin()
    {
        spell = random.Next(20) switch
        {
            < 9 => Spell.LateReplies,
            9 => Spell.OneRefusal,

            // A request that is lost twice is a line that is down, and rightly an error.
            10 when spell != Spell.OneLoss => Spell.OneLoss,
            11 => Spell.BrokenLink,
            12 => Spell.EmptyPurse,
            13 or 14 => Spell.FullPurse,
            15 or 16 => Spell.Chatter,
            17 when Newcomer.IsHome && !Lanceur.EnLancement && random.Next(2) == 0 => Spell.Absence,
            _ => Spell.Fair,
        };
        Log.Write($"[weather] {Time.UnscaledNow:0.00} {spell}");
        switch (spell)
        {
            case Spell.LateReplies: server.Line.Next(times: int.MaxValue).HoldBack(); break;
            case Spell.OneRefusal: server.Line.Next().Say(Refuse); break;
            case Spell.OneLoss: server.Line.Next().Lose(); break;
            case Spell.BrokenLink: server.MasterLink?.Dispose(); break;
            case Spell.EmptyPurse: server.Change(player => player.Gems = player.Flowers = 0); break;
            case Spell.FullPurse: server.Change(FillThePurse); break;
            case Spell.Chatter: Chatter(mates[random.Next(mates.Length)]); break;
            case Spell.Absence: Sleep(); break;
        }
    }

    private static void Chatter(TestClient mate)
    {
        mate.Say("Is anybody there?");
        mate.Act(ClanEvents.AskCards, ("no_carte_demandee", FruitNom.fraise), ("type_carte_demandee", "fruit"));
    }

    /// <summary>The machine sleeps for hours, and wakes to the result of a match, with its bonus and perhaps another arena.</summary>
    private void Sleep()
    {
        var cups = random.Next(-150, 200);
        Stage.TellPause(true);
        server.Clock.Advance(TimeSpan.FromHours(random.Next(1, 60)));
        server.Change(player => RewardsService.Grant(
            player, new(cups > 0 ? Outcome.Won : Outcome.Lost, cups) { BonusWandsToWin = 3, BonusWandsToSave = 1, BonusGems = 3 }));
        Stage.TellPause(false);
    }

    private string Refuse(Post post)
    {
        refused.Add(post);
        return new Refusal(ourRefusal, $"refused on purpose ({ourRefusal})").Reply.Text;
    }

    private void Deliver()
    {
        Late += server.Line.Release();
        deliveryFrame = Time.Frame;
    }

    private void Clear()
    {
        server.Line.Mend();
        Deliver();
    }

    /// <summary>The master's events are as late as the replies.</summary>
    private sealed class SlowLink(IMasterLink link, Weather weather) : IMasterLink
    {
        public void Emit(string name, string text) => link.Emit(name, text);

        public bool TryReceive(out LinkSignal signal)
        {
            signal = default;
            return !weather.HoldsBack && link.TryReceive(out signal);
        }

        public void Dispose() => link.Dispose();
    }
}
