using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Tests.Game.Screens.Home.Social;

public sealed class InvitationsTests : AmongOthers
{
    /// <summary>
    /// Single throws unless exactly one AffichageInfos is on the stage, so this can be read only
    /// once the home has been entered.
    /// </summary>
    private string Message => Stage.Root.AllBelow<AffichageInfos>().Single().Message.Text;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_invitation_is_copied_unless_it_leads_to_the_games_own_server(bool isOwnServer)
    {
        EnterHome(before: OtherPlayers.BotsClan);
        // The two cases differ in nothing but this delegate, so its presence alone has to turn
        // sharing off.
        if (isOwnServer) ComportementLogin.RenewPassword = _ => null;

        (string, Action)[] invitations = [(Invitation.Friend, ActionsAmis.InviterUnAmi), (Invitation.Clan, ActionsClub.InviterUnAmiShare)];
        Assert.All(invitations, invitation =>
        {
            var (kind, invite) = invitation;
            // Emptied before each kind, or the link left by the friend's invitation could hide
            // that the clan's copied nothing.
            Clipboard.Text = "";
            invite();
            Assert.Equal(isOwnServer ? Texts.GardenNotShareable : Texts.CopiedToShare, Message);
            Assert.Equal(!isOwnServer, Clipboard.Text.Contains($"?invit={kind}&", StringComparison.Ordinal));
        });
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_friends_call_out_only_where_somebody_else_can_come(bool isOwnServer)
    {
        if (isOwnServer) ComportementLogin.RenewPassword = _ => null;

        // ReadTexts yields separate texts, so this looks for one that is exactly "!" and not for
        // an exclamation mark inside a sentence.
        Assert.Equal(!isOwnServer, EnterHome().ReadTexts().Contains("!"));
    }

    /// <summary>A browser would warn of a certificate that only the game knows.</summary>
    [Theory]
    [InlineData("a@203.0.113.7:5443", true, "http://203.0.113.7:5443/")]
    [InlineData("a@203.0.113.7", true, "http://203.0.113.7:443/")]
    [InlineData("a@203.0.113.7:5443", false, "https://203.0.113.7:5443/")]
    [InlineData("garden.example", true, "https://garden.example/")]
    public void What_is_shared_names_the_server_and_ends_with_a_page_that_opens_without_a_warning(string address, bool hasPlainPages, string page)
    {
        EnterHome();
        var site = $"https://{address.Split('@')[^1]}";
        ParamServeur.SetURLBase($"{site}/services/");
        ParamServeur.SharedAddress = $"https://{address}";
        var services = new JsonMap
        {
            ["has_plain_pages"] = hasPlainPages,
            ["url_site"] = $"{site}/",
            ["url_ecrire_service_clientele"] = $"{site}/support",
        };
        ParamServeur.Init(Map("""{"url_textes":"t","version_textes":"1"}"""), services);

        ActionsAmis.InviterUnAmi();

        Assert.Contains($" {address} ", Clipboard.Text, StringComparison.Ordinal);
        // The link is the last word of the copied text. With plain pages a numeric address turns
        // to http and names its port, 443 if none was given; a host name keeps https even then.
        Assert.StartsWith($"{page}?invit=", Clipboard.Text.Split(' ')[^1], StringComparison.Ordinal);
        // ToLink gets the whole copied text, not just the address, and must still find the kind
        // and the player's public id in it.
        Assert.Equal($"pellomar://{Invitation.Friend}?ami={ModelJoueur.IDJPublic}", Invitation.ToLink(Clipboard.Text));
        Assert.Equal($"{page}terms#en", ParamServeur.AvoidBrowserWarning($"{site}/terms#en"));
        // The support address keeps https even in the cases where the shared page is rewritten to
        // http.
        Assert.Equal($"{site}/support", ParamServeur.URL_CUSTOMER_SERVICE);
    }

    [Fact]
    public void A_clans_link_from_another_garden_says_so()
    {
        EnterHome(before: OtherPlayers.Connect);

        ComportementLogin.OnDeepLinkReceived($"pellomar://{Invitation.Clan}?ami=ABCDEFGH");
        Stage.Advance(0.5f);

        Assert.Equal(Texts.InvitationFromElsewhere, Message);
    }

    [Theory]
    [InlineData("a friend")]
    [InlineData("herself")]
    [InlineData("somebody elsewhere")]
    public void A_friends_link_says_what_has_come_of_it(string inviter)
    {
        EnterHome();
        // The friend's public id is read from the server, since it is not known beforehand. Her
        // own link expects an empty message, and ABCDEFGH serves as an id that this garden does
        // not know.
        var (friend, message) = inviter switch
        {
            "a friend" => (OtherPlayers.Person("Zoé").Read(player => player.PublicId), Texts.NewFriend.Replace("{nom_ami}", "Zoé")),
            "herself" => (ModelJoueur.IDJPublic, ""),
            _ => ("ABCDEFGH", Texts.InvitationFromElsewhere),
        };

        ComportementLogin.OnDeepLinkReceived($"pellomar://{Invitation.Friend}?ami={friend}");
        Stage.Advance(0.5f);

        Assert.Equal(message, Message);
    }
}
