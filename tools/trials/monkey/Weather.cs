using Pellomar.Game.Match.Net;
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
    private readonly Random random;
    private Spell spell;
    private int deliveryFrame;

    public Weather(TestServer server, Random random)
    {
        this.server = server;
        this.random = random;
        var open = MasterSocketIO.Ouvrir;
        MasterSocketIO.Ouvrir = (address, options) => new SlowLink(open(address, options), this);
    }

    private enum Spell { Fair, LateReplies, OneRefusal, OneLoss, BrokenLink, EmptyPurse, FullPurse }

    public int Late { get; private set; }

    public int Refused { get; private set; }

    private bool HoldsBack => Enabled && spell == Spell.LateReplies && Time.Frame > deliveryFrame + 1;

    /// <summary>The game logs a refusal as an error, and is right to: ours, and that of a pot for gems which have vanished.</summary>
    public static bool Explains(string error) =>
        error.Contains($"({ourRefusal})", StringComparison.Ordinal) || error.Contains($"ID: {ourRefusal} ", StringComparison.Ordinal)
        || error.Contains(":pas_assez_de_gem", StringComparison.Ordinal);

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
        }
    }

    private string Refuse(Post post)
    {
        Refused++;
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
