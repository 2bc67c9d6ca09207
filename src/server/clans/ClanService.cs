/*
 * Answers the game's web requests about clans and players. Map ties each request word to a method
 * that turns a Request into a JSON map, which the Dispatcher wraps in its reply. The describing
 * methods read through Clans.Find and PlayerSummary.Find and store nothing. Founding a clan and
 * writing to its members go through Clans, whose Update brings the clan up to the present, runs
 * the change and stores it. Decline touches no clan, just the player's own PlayerClanState.
 */
namespace Pellomar.Server;

/// <summary>What is asked about clans and players through the web service: search, founding, details, the leaders' messages.</summary>
public sealed class ClanService : Feature
{
    /// <summary>
    /// Sent as "type" for a clan with bots; other clans get 0. The client reads the number, so it
    /// must not change on this side alone.
    /// </summary>
    private const int runByBots = 1;

    protected override void Map(Routes routes)
    {
        routes.Map(Service.Clans, "recherche_de_club", Search);
        routes.Map(Service.Clans, "club_creer", CreateClan);
        routes.Map(Service.Clans, "ecrire_message_de_club", WriteToAll);
        routes.Map(Service.Clans, "refuser_invitation_notif", Decline);

        // A bot's number tells what it is, so both forms get the same answer.
        foreach (var form in new[] { "", "_ia" })
        {
            routes.Map(Service.Clans, $"info_specifique_club{form}", DescribeClan);
            routes.Map(Service.Clans, $"info_specifique_joueur{form}", DescribePlayer);
        }
    }

    private JsonMap Search(Request request)
    {
        var found = ClanList.Search(request.Work, request.Form, request.Player, ClanNumbers.Of(request.Rules).SearchResults);
        return new() { ["resultats_recherche"] = new JsonList(found.Select(clan => Result(clan, request.Player))) };
    }

    private JsonMap Result(ListedClan clan, Player reader) => new()
    {
        ["no_club"] = clan.Id,
        ["nom"] = clan.Name,
        ["logo"] = clan.Charter.Banner,
        ["description"] = Core.Get<BotPlayers>().Description(clan.Id, clan.Charter, reader),
        ["coupe_min"] = clan.Charter.MinCups,
        ["coupe_somme"] = clan.Cups,
        ["ouvert"] = clan.Charter.Entry,
        ["nombre_de_membre"] = clan.Members,
        ["type"] = clan.HasBots ? runByBots : 0,
    };

    /// <summary>
    /// Player.Clan has three meanings here: above 0 it is the clan's number, 0 is no clan, and
    /// below 0 it is the negated moment until which the player is barred. With Clan = -1000 at
    /// moment 900 the answer asks for a wait of 100. From moment 1000 on, the player may found a
    /// clan again.
    /// </summary>
    private JsonMap CreateClan(Request request)
    {
        var form = request.Form;
        var player = request.Player;
        if (-player.Clan > request.Now) return new() { ["etat"] = Admission.BarredFromClans, ["attente"] = -player.Clan - request.Now };

        // The player was admitted somewhere while filling in the form, and stays in that clan.
        if (player.Clan > 0) return Entered(player.Clan);
        if (player.Level < ClanNumbers.FirstLevel(request.Rules)) throw Refusal.BadRequest("may not found a clan");

        // The game's form lets these signs through, and has no answer for a name that is refused.
        var name = string.Concat(form.Text("club_nom", TextLimits.ClanName).Split(Names.Reserved)).Trim();
        // Checked after the reserved signs are cut out and the ends trimmed, so a name made up of
        // nothing else is judged as the empty text it has become.
        if (!Names.IsValid(name)) throw Refusal.NameRefused;

        var wanted = new Charter(
            form.Int("club_logo_fond"), form.Int("club_logo_icone"), form.Text("club_description"), form.Text("club_pays"),
            form.Int("club_coupes_min"), form.Text("club_ouvert"));
        // Checked gives null for settings that it does not accept. The charter it returns is the
        // one to store, not the one read from the form.
        var charter = wanted.Checked(request.Rules, player.Country) ?? throw Refusal.BadRequest("bad clan settings");
        // Every check stands before this call, because it inserts the clan and enrols the player
        // as its president.
        return Entered(Core.Get<Clans>().CreateClan(player, name, charter));

        static JsonMap Entered(int clan) => new() { ["etat"] = Admission.Granted, ["info_club"] = new JsonMap { ["club_no"] = clan } };
    }

    private static JsonMap DescribeClan(Request request)
    {
        // An unknown number gets an empty answer, not a refusal. Find also gives null for 0 and
        // below.
        if (Clans.Find(request.Work, request.Form.Int("no_club")) is not { } clan) return [];

        // The empty chat will do because this room is only read. It must not be stored, or the
        // clan's real chat would be overwritten.
        var room = new ClanRoom(request.Work, clan, []);
        var members = clan.Members.Select(member => new JsonMap
        {
            ["no_joueur_club"] = member.Id,
            ["display_pseudo"] = room.SummaryOf(member.Id).Name,
            ["display_coupes"] = room.SummaryOf(member.Id).Cups,
            ["rang"] = ClanRoom.WordOf(member.Rank),
            ["dons"] = member.CardsGiven,
        });
        return new()
        {
            ["info_club_light"] = new JsonMap(room.DescribeClan(request.Player))
            {
                ["type"] = clan.HasBots ? runByBots : 0,
                ["info_club_joueur_light"] = new JsonList(members),
            },
        };
    }

    private static JsonMap DescribePlayer(Request request)
    {
        // Find tries the bots first and then the people. Unlike an unknown clan, an unknown player
        // is refused.
        var who = PlayerSummary.Find(request.Work, request.Form.Int("no_joueur_recherche"))
            ?? throw Refusal.BadField("no_joueur_recherche");
        // The summary turns a barred player's negative number into 0, so Find gives null and the
        // clan's name and banner below are null too.
        var clan = Clans.Find(request.Work, who.Clan);
        // Bots have no entry to read a deck from in Work.Players, so their seat comes from their
        // profile. Both ways must yield "arene", "niveau" and "deck", which the profile below
        // copies.
        var seat = who.IsBot
            ? who.ToSide(request.Work).Seat
            : MatchSetup.Seat(request.Work.Players[who.Id], request.Work.Players[who.Id].Deck);
        var profile = new JsonMap
        {
            ["data_joueur_light"] = new JsonMap
            {
                ["nom"] = who.Name,
                ["coupe"] = who.Cups,
                ["arene"] = seat["arene"],
                ["niveau"] = seat["niveau"],
                ["no_club"] = who.Clan,
                ["nom_club"] = clan?.Name,
                ["logo_club"] = clan?.Charter.Banner,
            },
            ["deck_de_combat"] = seat["deck"],
        };
        // The section is left out for a player without a clan.
        if (clan?.Find(who.Id) is { } member)
            profile["data_club_joueur_light"] = new JsonMap { ["rang"] = ClanRoom.WordOf(member.Rank), ["dons"] = member.CardsGiven };
        return new() { ["info_joueur_light"] = profile };
    }

    private JsonMap WriteToAll(Request request)
    {
        var player = request.Player;
        var notice = new Notice(player.DisplayName, Names.Clean(request.Form.Text("titre", TextLimits.Title)),
            Names.Clean(request.Form.Text("texte", TextLimits.ClanMessage)), request.Now);
        // This answer stands if the callback finds that the player does not lead, and also if
        // Update finds no clan and never runs the callback.
        var answer = new JsonMap { ["status"] = "rang_trop_faible" };
        Core.Get<Clans>().Update(request.Work, player.Clan, room =>
        {
            if (room.Clan.Find(player.Id)!.Leads) answer = Pin(room, notice);
        });
        return answer;
    }

    private static JsonMap Pin(ClanRoom room, Notice notice)
    {
        var notices = room.Clan.Notices;
        // Without an earlier notice the sum is null, which is not above 0, so the first one
        // passes. With the last notice at 1000, a gap of 600 and the present at 1200, 400 is left
        // to wait; at 1600 the next one passes.
        if (notices.LastOrDefault()?.At + room.Numbers.BetweenNotices - room.Now is > 0 and var wait)
            return new() { ["status"] = "FAIL delai", ["delai"] = wait };

        notices.Add(notice);
        // New notices go to the end, so the oldest is at 0 and the last is the newest, as the
        // waiting time above requires. Each call adds one, so removing one is enough to stop the
        // list growing past its limit.
        if (notices.Count > room.Numbers.NoticesKept) notices.RemoveAt(0);
        return new() { ["status"] = "OK" };
    }

    private static JsonMap Decline(Request request)
    {
        var clan = request.Form.Int("no_club");
        // Takes out every reply from this clan, refusals as well as invitations. Without a match
        // nothing changes, and the answer is the same.
        request.Player.Part<PlayerClanState>().Replies.RemoveAll(reply => reply.Clan == clan);
        return [];
    }
}
