using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Net;

public sealed class SalleNet : Salle
{
    public override (EtapeReset Etape, Action Faire)[] Reset =>
        [(EtapeReset.GameServerClient, () => Quillvexs_Client.Stop(resetTypePartie: true))];

    /// <summary>A game that the player's second device has replaced must not take the match's seat back from it.</summary>
    public override Action[] Deconnexion => [() => Quillvexs_Client.Stop(resetTypePartie: false)];

    public override Action[] Oubli => [Quillvexs_Client.Oublier];
}
