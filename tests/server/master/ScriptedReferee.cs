/*
 * Plays a referee by hand, so that a test decides when a match is ready, begins, ends or fails.
 * Each step passes its line to the server's callback before it returns, and returns the referee
 * for the next step; no order is enforced, which lets tests send late or repeated results.
 */
using Pellomar.Server;

namespace Pellomar.Tests.Server;

public sealed class ScriptedReferee(RefereeOrder order, Action<RefereeLine?> heard) : IReferee
{
    public const int Port = 4242;

    public RefereeOrder Order => order;

    public JsonMap SetUp => (JsonMap)Json.Parse(order.SetUp)!;

    /// <summary>The players' numbers, the host's first; 0 for a bot.</summary>
    public int[] Players => [.. SetUp.GetList("joueur")!.Select(seat => (seat as JsonMap).GetInt("no_joueur"))];

    public List<RefereeLine> Told { get; } = [];

    public bool IsDismissed { get; private set; }

    public ScriptedReferee Listen() => Say(new RefereeReady(Port));

    /// <summary>The host has come.</summary>
    public ScriptedReferee Seat() => Say(new RefereeSeated(Host: true));

    public ScriptedReferee Begin() => Say(new RefereeStarted(At: 1));

    /// <summary>
    /// The outcome is the sign of the difference: 3 to 0 gives 1, 1 to 1 gives 0.
    /// </summary>
    public ScriptedReferee End(int hostStars, int guestStars, byte[]? archive = null) =>
        Say(new RefereeResult(Math.Sign(hostStars - guestStars), hostStars, guestStars, archive ?? []));

    public ScriptedReferee Die() => Say(null);

    public void Tell(RefereeLine line) => Told.Add(line);

    public void Dispose() => IsDismissed = true;

    private ScriptedReferee Say(RefereeLine? line)
    {
        heard(line);
        return this;
    }
}
