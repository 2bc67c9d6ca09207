using Pellomar.Game.Params;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>Orders for referees, as a server would give them. The host is player 1, a guest who is a person player 2.</summary>
public static class Affiche
{
    public const string TicketHote = "hote", TicketInvite = "invite";

    /// <summary>
    /// Two neighbours among the game's bots lend their profiles; their cards are drawn at random. The rules must have been read.
    /// </summary>
    public static RefereeOrder AuHasard(int seed, bool deuxPersonnes)
    {
        var tirage = new Random(seed);
        var bots = Donnees.Lire<JsonList>("bots").Cast<JsonMap>().ToList();
        var premier = tirage.Next(bots.Count - 1);
        var (hote, invite) = new BilanDesCartes().Distribuer(bots[premier], bots[premier + 1], tirage);
        return De(hote, invite, deuxPersonnes) with { Seed = seed };
    }

    /// <summary>From two profiles in the shape of a bot's.</summary>
    public static RefereeOrder De(JsonMap hote, JsonMap invite, bool deuxPersonnes)
    {
        var setUp = new JsonMap
        {
            ["type"] = deuxPersonnes ? "normal" : "ia",
            ["joueur"] = new JsonList { Personne(hote, 1), deuxPersonnes ? Personne(invite, 2) : 0 },
            ["profil_ia"] = deuxPersonnes ? null : invite,
        };
        return new(Json.Write(setUp), deuxPersonnes ? [TicketHote, TicketInvite] : [TicketHote])
        {
            VersionFruits = ParamsJeu.version_fruits_general,
            VersionCombat = ParamsJeu.version_combat,
            MessagesPerSecond = MatchNumbers.Of(Rules.Shipped).Referees.MessagesPerSecond,
        };
    }

    private static JsonMap Personne(JsonMap profil, int no) =>
        new(profil) { ["no_joueur"] = no, ["nom_joueur"] = profil.GetString("nom"), ["type"] = 1 };
}
