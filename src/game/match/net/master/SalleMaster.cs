using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Net;

public sealed class SalleMaster : Salle
{
    public override (EtapeReset Etape, Action Faire)[] Reset => [(EtapeReset.MasterConnection, MasterSocketIO.HardReset)];

    public override Action[] Deconnexion => [MasterSocketIO.HardReset];

    public override Action[] Oubli => [QuillvexClientIO.Oublier, MasterSocketIO.Oublier];
}
