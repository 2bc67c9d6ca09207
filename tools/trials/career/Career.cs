using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>
/// A player who pays nothing, comes twice a day, and plays as well as every opponent: how far they get depends on the rules alone. They
/// ask the real server for everything, as the game would. Only what the game would read in a reply is read from the server's state.
/// </summary>
internal sealed partial class Career
{
    private static readonly TimeSpan matchTime = TimeSpan.FromMinutes(4);
    private static readonly (TimeSpan At, int Matches)[] sittings = [(TimeSpan.FromHours(0), 2), (TimeSpan.FromHours(11), 3)];

    private readonly TestServer server;
    private readonly TestClient client;
    private readonly Queue<StandInReferee> referees = [];
    private int won;
    private int pots;
    private int upgrades;

    public Career(TestServer server)
    {
        this.server = server;
        server.StartReferee = Hire;
        client = server.NewClient();
        while (client.Read(player => player.Wins) < 2) TakeLesson();
    }

    private static Rules Rules => Rules.Default;

    private int Now => server.Core.Now;

    public CareerDay LiveADay()
    {
        var morning = server.Clock.GetUtcNow();
        won = pots = upgrades = 0;
        foreach (var (at, matches) in sittings)
        {
            server.Clock.SetUtcNow(morning + at);
            Sit(matches);
        }

        var day = client.Read(player => CareerDay.Of(player, won, pots, upgrades));
        server.Clock.SetUtcNow(morning.AddDays(1));
        return day;
    }

    private void Sit(int matches)
    {
        client.Connect();
        ComeHome();
        VisitClan();
        VisitIsland();
        for (var i = 0; i < matches; i++)
        {
            PlayAMatch();
            ComeHome();
        }

        client.Disconnect();
    }

    private StandInReferee Hire(RefereeOrder order, Action<RefereeLine?> heard)
    {
        var referee = new StandInReferee(order, heard);
        referees.Enqueue(referee);
        return referee;
    }

    private void TakeLesson()
    {
        client.Ask(Service.LocalMatch, "debut", ("type_de_partie", "tutoriel"));
        client.Ask(Service.LocalMatch, "fin", ("type_de_partie", "tutoriel"), ("etoiles", "3,0"));
    }

    private void PlayAMatch()
    {
        client.Act(MasterEvents.Search, ("version", MasterEvents.Version));
        if (!referees.TryDequeue(out var referee)) throw new InvalidOperationException("The server has found no match.");
        if (referee.Play() > 0) won++;
        server.Clock.Advance(matchTime);
    }

    private void ComeHome()
    {
        client.Ask(Service.Menu, MenuRequest.Home);
        client.Ask(Service.Menu, MenuRequest.DecideBonus, ("cas", 0));
        OpenPots();
        ChooseDeck();
        Shop();
        UpgradeCards();
    }

    private void OpenPots()
    {
        foreach (var pot in new[] { MenuRequest.OpenFreePot, MenuRequest.OpenStarPot, MenuRequest.OpenMagicPot })
            if (Does(Service.Menu, pot)) pots++;

        Does(Service.Menu, MenuRequest.OrderMagicPot);
        if (client.Read(WantsToSpeedUp)) Does(Service.Menu, MenuRequest.SpeedUpMagicPot);
    }

    /// <summary>A pot that will be ready at the next sitting gets only the wands that would soon overflow.</summary>
    private bool WantsToSpeedUp(Player player) =>
        player.Part<PotsState>().ReadyAt > Now + sittings[1].At.TotalSeconds || player.Wands > Rules.MaxWands * 3 / 4;

    /// <summary>False when the server says no.</summary>
    private bool Does(Service service, Enum requestKind, params (string Name, object Value)[] fields)
    {
        var answer = client.Ask(service, requestKind, fields);
        return (answer.GetString("status_transaction") ?? answer.GetString("status")) == "OK";
    }
}
