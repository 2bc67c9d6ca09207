using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Fight;

public sealed class SalleFight : Salle
{
    public override Action[] Oubli => [ControllerCombat.Oublier, AI_brain.ReinitEmotes];
}
