using System.Diagnostics;
using Microsoft.Extensions.Time.Testing;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>
/// A referee in his own process, a stage for his players in this one, and a relay between them. In simulated time all three move in
/// step, as fast as the machine can; but the transport measures and repeats by the real clock, so a slow or lossy line needs real time.
/// </summary>
public sealed class PartieEnLigne : IDisposable
{
    private const string sansRecompense = """{"recompense": [{}, {}]}""";

    private readonly TimeProvider horlogeAvant = ModelPrincipal.Horloge;
    private readonly FakeTimeProvider? horloge;
    private readonly IReferee arbitre;
    private readonly Stopwatch chrono = new();
    private readonly TaskCompletionSource<int> port = new();
    private volatile RefereeResult? resultat;
    private int images;

    public PartieEnLigne(RefereeOrder ordre, bool tempsReel = false)
    {
        horloge = tempsReel ? null : new(new DateTimeOffset(2030, 6, 1, 12, 0, 0, TimeSpan.Zero));
        ModelPrincipal.Horloge = horloge ?? TimeProvider.System;
        Stage = new(ordre.Seed);
        arbitre = RefereeProcess.Starter(ModelPrincipal.Horloge, Log.Write)(ordre, Entendre);
        horloge?.Advance(TimeSpan.FromSeconds(Time.FrameDelta));
        PortDirect = port.Task.GetAwaiter().GetResult();
        Relais = new(PortDirect, ModelPrincipal.Horloge, ordre.Seed);
        chrono.Start();
    }

    public Stage Stage { get; }
    public Relais Relais { get; }

    /// <summary>The referee's own, for players whose line is good.</summary>
    public int PortDirect { get; }
    public RefereeResult? Resultat => resultat;

    /// <summary>Called after each frame.</summary>
    public Action? ApresLImage { get; set; }

    public void Step()
    {
        images++;
        horloge?.Advance(TimeSpan.FromSeconds(Time.FrameDelta));
        Relais.Pomper();
        while (horloge is null && chrono.Elapsed.TotalSeconds < images * (double)Time.FrameDelta)
        {
            Task.Delay(1).Wait();
            Relais.Pomper();
        }

        Stage.Step();
        Relais.Pomper();
        ApresLImage?.Invoke();
    }

    public void Avancer(float secondes) => Jusqua(() => false, secondes);

    /// <summary>False when it has not happened within that time.</summary>
    public bool Jusqua(Func<bool> condition, float secondes = 300)
    {
        for (var reste = (int)(secondes / Time.FrameDelta); reste > 0 && !condition(); reste--) Step();
        return condition();
    }

    public void Dispose()
    {
        Stage.Dispose();
        MultiplayerEventsManager.Reset();
        arbitre.Dispose();
        Relais.Dispose();
        ModelPrincipal.Horloge = horlogeAvant;
    }

    private void Entendre(RefereeLine? ligne)
    {
        switch (ligne)
        {
            case RefereeReady pret:
                port.SetResult(pret.Port);
                break;
            case RefereeResult fin:
                resultat = fin;
                arbitre.Tell(new RefereeRewards(sansRecompense));
                break;
            case null:
                port.TrySetException(new IOException("The referee has ended before he was ready."));
                break;
        }
    }
}
