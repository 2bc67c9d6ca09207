using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Tests.Game.Web;

/// <summary>The web client on a stage, with the real server; in place of the shell, one that only logs in again and counts.</summary>
public abstract class AvecServeur : Modeles, IDisposable, ICoquille
{
    private readonly ICoquille? coquille;

    protected AvecServeur()
    {
        // Not in the field's initialiser: that runs before the base has wired the house, when this is the first test of all.
        coquille = Coquille.Actuelle;
        Coquille.Actuelle = this;
    }

    public bool IsDeco { get; private set; }

    protected Stage Scene { get; } = new();

    protected TestLine Ligne => Serveur.Line;

    protected int Resets { get; private set; }

    protected int Logins { get; private set; }

    protected bool Bandeau { get; private set; }

    protected static string? Dialogue => NativeDialogs.Affiche?.Titre;

    public void ResetGame()
    {
        Resets++;
        DoDeco();
        Demarrer();
    }

    public void DoDeco()
    {
        IsDeco = true;
        Maison.Deconnecter();
    }

    public void HideLoader() { }

    public void MontrerErrReseau(bool visible) => Bandeau = visible;

    void IDisposable.Dispose()
    {
        Scene.Dispose();
        Coquille.Actuelle = coquille;
        Dispose();
        GC.SuppressFinalize(this);
    }

    protected void Demarrer()
    {
        foreach (var (_, faire) in new SalleWeb().Reset) faire();
        ComportementLogin.Start(_ =>
        {
            Logins++;
            IsDeco = false;
        });
    }

    /// <summary>Long enough for a few requests and one re-post.</summary>
    protected void Patienter() => Scene.Advance(1);
}
