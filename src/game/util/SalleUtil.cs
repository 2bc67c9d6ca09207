/*
 * Gives Maison the util classes' clean-up for scene switches and for forgetting everything.
 */
namespace Pellomar.Game.Util;

public sealed class SalleUtil : Salle
{
    public override Action[] ChangementDeScene => [RessourcesLoader.Reset];

    public override Action[] Oubli =>
    [
        Memoire.Reinitialiser,
        () => MyException.PreventResetGame = false,
    ];
}
