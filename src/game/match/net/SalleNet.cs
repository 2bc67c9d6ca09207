using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Net;

public sealed class SalleNet : Salle
{
    public override (EtapeReset Etape, Action Faire)[] Reset =>
        [(EtapeReset.GameServerClient, () => Quillvexs_Client.Stop(resetTypePartie: true))];

    /// <summary>Else a game that his second device has put out would take the match's seat back from it.</summary>
    public override Action[] Deconnexion => [() => Quillvexs_Client.Stop(resetTypePartie: false)];

    public override Action[] Oubli => [Quillvexs_Client.Oublier];
}
