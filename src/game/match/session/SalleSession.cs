using Pellomar.Game.Match.Fight;
using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Session;

public sealed class SalleSession : Salle
{
    public override (EtapeReset Etape, Action Faire)[] Reset => [(EtapeReset.MatchEvents, MultiplayerEventsManager.Reset)];

    public override void Enregistrer() => TerrainDeJeu.Enregistrer();
}
