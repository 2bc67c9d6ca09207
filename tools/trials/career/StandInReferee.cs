using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>A referee in this process, for a match in which a bot's hand plays the person's cards.</summary>
internal sealed class StandInReferee(RefereeOrder order, Action<RefereeLine?> heard) : IReferee
{
    private const int longestMatch = 300;

    /// <param name="hand">The profile of the bot that plays for the person.</param>
    /// <returns>1 when he has won, -1 when he has lost.</returns>
    public int Play(JsonMap hand)
    {
        heard(new RefereeReady(Port: 1));
        var result = Decide(hand);
        heard(result);
        heard(null);
        return result.Status;
    }

    public void Tell(RefereeLine line) { }

    public void Dispose() { }

    private RefereeResult Decide(JsonMap hand)
    {
        var setUp = (JsonMap)Json.Parse(order.SetUp)!;
        ModelJoueur.partie_gagne = Arbitre.VictoiresDUnHabitue;
        ControllerCombat.Doublure = ParamsPartieJoueur.FromDictionary_IA(hand);
        using var match = new PartieSansFenetre((JsonMap)setUp.GetList("joueur")![0]!, setUp.GetDictionary("profil_ia")!, order.Seed);
        match.Avancer(longestMatch);
        if (!MultiplayerEventsManager.PartieFinie) throw new InvalidOperationException($"The match of seed {order.Seed} does not end.");

        var result = new RefereeResult(MultiplayerEventsManager._lastPartieStatus, PartieController.StarP1, PartieController.StarP2, []);
        match.Quitter();
        return result;
    }
}
