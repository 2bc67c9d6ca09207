using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Util;
using static Pellomar.Game.Match.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Match.Session;

// The end of the fight, then its result.
public sealed partial class MultiplayerEventManager_Client
{
    /// <summary>The last score that has come, due or not.</summary>
    private GameServer_Score? LastMajScore;

    /// <summary>The rewards, when they have come before the end of the fight was shown.</summary>
    private string? resultatEnAttente;

    /// <summary>What was said of the end while this device was still on its way into the match.</summary>
    private Action? finManquee;
    private bool PartieDejaFinie;

    /// <summary>Seconds for which the start, or after the fight its result, has been waited for.</summary>
    private float attente;

    public override void EtoilesFinales(int hote, int invite) => UneFoisLa(() => base.EtoilesFinales(hote, invite));

    public override void FinPartieClient(int status) => UneFoisLa(() => base.FinPartieClient(status));

    public override void RecompenseReady(IIncommingMessage recompense) => UneFoisLa(() => LireLeResultat(recompense));

    protected override void MontrerLaFin()
    {
        base.MontrerLaFin();
        if (resultatEnAttente is { } resultat) Regler(resultat);
    }

    /// <summary>Gives up waiting for the start, or for the result after the fight: nothing else watches the line then.</summary>
    private void Patienter()
    {
        attente = StartPartieWaiting || PartieFinie ? attente + Time.UnscaledDelta : 0;
        if (attente > secondesAvantAbandon) Regler(resultat: "");
    }

    private void UneFoisLa(Action faire)
    {
        if (PartieStarted) faire();
        else finManquee += faire;
    }

    private void LireLeResultat(IIncommingMessage recompense)
    {
        Coquille.Actuelle?.MontrerErrReseau(false);
        string resultat;
        try
        {
            resultat = recompense.Deserialize(new GameServer_FinPartieResultat()).resultat;
        }
        catch (EndOfStreamException)
        {
            resultat = Json.TryParse(recompense.AsString()) is null ? "" : recompense.AsString();
            if (!PartieFinie) FinirSurLeChamp();
        }

        // A result is shown after the end of the fight. If no readable message has told of that end, it is now.
        if (!PartieFinie && !FinEnRoute) FinirSurLeChamp();
        if (FinEnRoute) resultatEnAttente = resultat;
        else Regler(resultat);
    }

    /// <summary>The stars that are known decide.</summary>
    private void FinirSurLeChamp()
    {
        if (LastMajScore is { } score) Appliquer(score);
        _lastPartieStatus = PartieController.StarP1.CompareTo(PartieController.StarP2);
        PartieController.StarP1Fin = PartieController.StarP1;
        PartieController.StarP2Fin = PartieController.StarP2;
        MontrerLaFin();
    }

    /// <summary>A match has one end, whatever the server repeats; without a result it is that of a lost connection.</summary>
    private void Regler(string resultat)
    {
        if (PartieDejaFinie) return;

        PartieDejaFinie = true;
        if (resultat.Length > 0) EvenementsDePartie.Regler(_lastPartieStatus, resultat);
        else EvenementsDePartie.Perdre();
    }
}
