using Pellomar.Game.Home.Clan;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Social;

/// <summary>The sheets about people: profiles, rankings, friends, mail, past matches.</summary>
public sealed class SocialModule : GameModule
{
    public override IEnumerable<string> Images => ["emotes/blue-thumb", "emotes/blue-peace", "shop/gems-3"];

    public override void Wire() => ActionsClub.Expelled += GestionFicheClub.CloseMyClan;
}
