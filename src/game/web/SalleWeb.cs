using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

public sealed class SalleWeb : Salle
{
    public override (EtapeReset Etape, Action Faire)[] Reset => [(EtapeReset.ErrorSink, () => ComportementErreurs.PreventResetGame = false)];

    public override Action[] Deconnexion => [ComportementLogin.Stop];

    public override Action[] Oubli => [ControllerExternalData.Oublier];

    public override void Brancher()
    {
        MyException.Signaler = ComportementErreurs.ResetGameFromError;
    }
}
