/*
 * Lists the actions that clear rules and match state: Reset touches only the running match, while
 * Oubli also drops rules and players.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Params;

public sealed class SalleParams : Salle
{
    public override (EtapeReset Etape, Action Faire)[] Reset => [(EtapeReset.RunningMatch, ModelPartieEnCours.Reset)];

    public override Action[] Oubli =>
    [
        ParamsJeu.Reinitialiser,
        ModelPartieEnCours.Reset,
        () => ModelPartieEnCours.joueurs.Clear(),
        ParamsPartie.Reinitialiser,
        FromGestionPartie.Reinitialiser,
    ];
}
