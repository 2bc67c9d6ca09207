/*
 * Answers the menu's small requests: Map binds each one to a handler that takes the Request and
 * returns the entries of its reply. The handlers change the player directly, and throw a Refusal
 * for input they cannot accept. The language that one of them stores decides the names and the
 * order in the list of countries.
 */
using System.Globalization;

namespace Pellomar.Server;

/// <summary>The home's plain requests: the player's state, name and language, and the countries.</summary>
public sealed class MenuService : Feature
{
    protected override void Map(Routes routes)
    {
        routes.Map(Service.Menu, MenuRequest.Home, Home);
        routes.Map(Service.Menu, MenuRequest.Rename, Rename);
        routes.Map(Service.Menu, MenuRequest.ListCountries, ListCountries);
        routes.Map(Service.Menu, MenuRequest.ChooseLanguage, ChooseLanguage);
        routes.Map(Service.Menu, MenuRequest.KeepAlive, KeepAlive);
    }

    private static JsonMap Home(Request request)
    {
        // The handler's own reply stays empty: this flag makes the features' Describe methods add
        // what they hold back otherwise, such as the pending reward.
        request.WantsEverything = true;
        return [];
    }

    private static JsonMap KeepAlive(Request request) => [];

    private JsonMap Rename(Request request)
    {
        var player = request.Player;
        var name = request.Form.Text("nouveau_nom", Form.MaxBytes).Trim();
        // Checked before the first change, so a refused name does not use up one of the allowed
        // changes.
        if (player.NameChanges >= PlayerLimits.NameChanges || !Names.IsValid(name)) throw Refusal.NameRefused;

        player.Name = name;
        player.NameChanges++;
        Core.Get<Clans>().Update(request.Work, player.Clan, room => room.Tell(ClanEvents.Show, member: room.Clan.Find(player.Id)));
        return new() { ["nom"] = player.Name, ["nom_edite"] = player.NameChanges };
    }

    private static JsonMap ListCountries(Request request)
    {
        var countries = Countries.Of(request.Rules);
        var language = request.Player.Language;
        // Sorted by the translated name without regard to case; the invariant culture keeps the
        // order independent of the server's locale.
        return new()
        {
            ["version_pays"] = countries.Version,
            ["liste_pays"] = new JsonList(countries.Names
                .OrderBy(country => country.Value[language], StringComparer.Create(CultureInfo.InvariantCulture, ignoreCase: true))
                .Select(country => new JsonMap { ["iso2"] = country.Key, ["nom"] = country.Value[language] })),
        };
    }

    private static JsonMap ChooseLanguage(Request request)
    {
        // An unknown code throws before the assignment, so the old language stays.
        request.Player.Language = Languages.Find(request.Rules, request.Form.Text("langue"))?.Code ?? throw Refusal.BadField("langue");
        return [];
    }
}
