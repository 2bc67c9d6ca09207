using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Net;

public sealed class SalleNet : Salle
{
    public override (EtapeReset Etape, Action Faire)[] Reset =>
        [(EtapeReset.GameServerClient, () => Quillvexs_Client.Stop(resetTypePartie: true))];

    public override Action[] Oubli => [Quillvexs_Client.Oublier];
}
