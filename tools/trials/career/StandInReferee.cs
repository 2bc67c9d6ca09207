using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>A referee in this process, for a match against a bot. The same bot also plays the person's cards.</summary>
internal sealed class StandInReferee(RefereeOrder order, Action<RefereeLine?> heard) : IReferee
{
    private const int longestMatch = 300;

    /// <returns>1 when the player has won, -1 when the bot has.</returns>
    public int Play()
    {
        heard(new RefereeReady(Port: 1));
        var result = Decide();
        heard(result);
        heard(null);
        return result.Status;
    }

    public void Tell(RefereeLine line) { }

    public void Dispose() { }

    private RefereeResult Decide()
    {
        var setUp = (JsonMap)Json.Parse(order.SetUp)!;
        var bot = setUp.GetDictionary("profil_ia")!;
        ModelJoueur.partie_gagne = Referee.RegularPlayerWins;
        ControllerCombat.SubstituteBot = ParamsPartieJoueur.FromDictionary_IA(bot);
        using var match = new HeadlessMatch((JsonMap)setUp.GetList("joueur")![0]!, bot, order.Seed);
        match.Advance(longestMatch);
        if (!MultiplayerEventsManager.PartieFinie) throw new InvalidOperationException($"The match of seed {order.Seed} does not end.");

        var result = new RefereeResult(MultiplayerEventsManager._lastPartieStatus, PartieController.StarP1, PartieController.StarP2, []);
        match.Leave();
        return result;
    }
}
