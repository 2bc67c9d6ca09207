using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>What happens between the game and its server while it is enabled. It changes every few seconds.</summary>
public sealed class Weather(TestServer server, Random random) : Component
{
    /// <summary>The number of the refusals made here, which no server has.</summary>
    private const int ourRefusal = 4242;

    /// <summary>Seconds. The game posts again after five, and gives up at the second time.</summary>
    private const float longestDelay = 4.5f, shortestSpell = 8, longestNap = 300;

    private static readonly TimeSpan lastMinute = TimeSpan.FromMinutes(1);

    private readonly List<Post> refused = [];
    private Disruption disruption;
    private int deliveryFrame, sleptAt, launchesCut, clanActionsCut;
    private Dialog? dialogue;

    private enum Disruption { Fair, LateReplies, OneRefusal, OneLoss, BrokenLink, EmptyPurse, FullPurse, Absence, SeasonsEnd }

    public int Late { get; private set; }

    public int Refused => refused.Count;

    /// <summary>The machine has just woken up.</summary>
    public bool HasSlept => Time.Frame <= sleptAt + 1;

    /// <summary>The master's events are as late as the replies.</summary>
    public bool HoldsBack => Enabled && disruption == Disruption.LateReplies && Time.Frame > deliveryFrame + 1;

    /// <summary>
    /// Whether an error in the log is of our making: a refusal of ours, also in place of a replay, or that of a pot for gems that have
    /// vanished. Once for each broken link, a match on its way may fail, and a clan's action may lose its answer.
    /// </summary>
    public bool Explains(string error) =>
        error.Contains($"({ourRefusal})", StringComparison.Ordinal) || error.Contains($"ID: {ourRefusal} ", StringComparison.Ordinal)
        || error.Contains(":pas_assez_de_gem", StringComparison.Ordinal)
        || (error.Contains("[LancementPartieClient] OnFailConnect", StringComparison.Ordinal) && launchesCut-- > 0)
        || (error.EndsWith("cas:ERREUR - internetReachability:True - message:", StringComparison.Ordinal) && clanActionsCut-- > 0)
        || (error.Contains("RetourLancerReplay", StringComparison.Ordinal)
        && refused.Exists(post => post.Is(Service.Match, "demande_replay")));

    public static void FillThePurse(Player player)
    {
        player.Gems = 5000;
        player.Flowers = 100_000;
        player.AddWands(100);
    }

    protected override void OnEnable() => Run(Change());

    /// <summary>Now and then the machine sleeps under an open dialogue, for seconds or minutes.</summary>
    protected override void OnUpdate()
    {
        if (NativeDialogs.Current == dialogue) return;

        dialogue = NativeDialogs.Current;
        if (dialogue is not null && random.Next(4) == 0) Sleep(TimeSpan.FromSeconds(longestNap * Math.Pow(random.NextDouble(), 3)));
    }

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
                yield return Wait.ForUnscaled(longestDelay * MathF.Pow(random.NextSingle(), 2));
                Deliver();
            }

            Clear();
        }
    }

    private void Begin()
    {
        disruption = random.Next(20) switch
        {
            < 9 => Disruption.LateReplies,
            9 => Disruption.OneRefusal,

            // A request that is lost twice is a line that is down, and rightly an error.
            10 when disruption != Disruption.OneLoss => Disruption.OneLoss,
            11 => Disruption.BrokenLink,
            12 => Disruption.EmptyPurse,
            13 or 14 => Disruption.FullPurse,
            15 when Newcomer.IsHome && !MatchLauncher.IsLaunching => random.Next(2) == 0 ? Disruption.Absence : Disruption.SeasonsEnd,
            _ => Disruption.Fair,
        };
        Log.Write($"[weather] {Time.UnscaledNow:0.00} {disruption}");
        switch (disruption)
        {
            case Disruption.LateReplies: server.Network.Next(times: int.MaxValue).HoldBack(); break;
            case Disruption.OneRefusal: server.Network.Next().Say(Refuse); break;
            case Disruption.OneLoss: server.Network.Next().Lose(); break;
            case Disruption.BrokenLink:
                server.MasterLink?.Dispose();

                // Until the game notices, it asks for its match in vain.
                this.After(0.5f, () =>
                {
                    if (MatchLauncher.IsLaunching) launchesCut++;
                    if (ActionsClub.ActionEnCours) clanActionsCut++;
                });
                break;
            case Disruption.EmptyPurse: server.Change(player => player.Gems = player.Flowers = 0); break;
            case Disruption.FullPurse: server.Change(FillThePurse); break;
            case Disruption.Absence: Sleep(TimeSpan.FromHours(random.Next(1, 60)), FinishAMatch); break;
            case Disruption.SeasonsEnd: Sleep(UntilTheSeasonsLastMinute(), FinishAMatch); break;
        }
    }

    public void Sleep(TimeSpan time, Action? meanwhile = null)
    {
        sleptAt = Time.Frame;
        Log.Write($"[weather] {Time.UnscaledNow:0.00} the machine sleeps for {time}");
        Stage.TellPause(true);
        server.Clock.Advance(time);
        meanwhile?.Invoke();
        Stage.TellPause(false);
    }

    private TimeSpan UntilTheSeasonsLastMinute()
    {
        var left = DateTimeOffset.FromUnixTimeSeconds(ModelJoueur.fin_chamionnat) - server.Clock.GetUtcNow();
        return left > lastMinute ? left - lastMinute * random.NextDouble() : TimeSpan.Zero;
    }

    /// <summary>After the sleep its result is there, with its bonus and perhaps another arena.</summary>
    private void FinishAMatch()
    {
        var cups = random.Next(-150, 200);
        server.Change(player => RewardsService.Grant(
            player, new(cups > 0 ? Outcome.Won : Outcome.Lost, cups) { BonusWandsToWin = 3, BonusWandsToSave = 1, BonusGems = 3 }));
    }

    private string Refuse(Post post)
    {
        refused.Add(post);
        return new Refusal(ourRefusal, $"refused on purpose ({ourRefusal})").Reply.Text;
    }

    private void Deliver()
    {
        Late += server.Network.Release();
        deliveryFrame = Time.Frame;
    }

    private void Clear()
    {
        server.Network.Mend();
        Deliver();
    }
}
