using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Flow;

/// <summary>
/// One mushroom of a player in a match: it is cast, works for a while, and grows again. All times count from the moment it was cast, on the
/// clock of the match.
/// </summary>
public sealed class SlotSpell : SyncableMobel
{
    public enum State
    {
        Dispo = 1,
        Waiting,
        Using,
    }

    private const float entreDeuxDemandes = 2;

    private double LastUsed;
    private float usingTime;
    private float depuisDemande;

    public required ModelPouvoirCarte monPouvoir { get; init; }

    /// <summary>It belongs to this device's player.</summary>
    public required bool Moi { get; init; }

    public State Etat { get; private set; } = State.Dispo;

    /// <summary>It was cast and will work in a moment.</summary>
    public bool EnRoute { get; private set; }

    /// <summary>Seconds from the cast to its work.</summary>
    public float Delai { get; private set; }

    /// <summary>Whole seconds from one use to the next, its work included.</summary>
    public int ReloadTime => (int)monPouvoir.tRecharge;

    /// <summary>Seconds until it is ready.</summary>
    public float Reste => Etat == State.Dispo ? 0 : Math.Max(0, ReloadTime - Timer);

    /// <summary>Seconds since it was cast.</summary>
    private float Timer => (float)(MultiplayerEventsManager.TempEcoule - LastUsed);

    private bool PeutServir =>
        Etat == State.Dispo && depuisDemande >= entreDeuxDemandes && !PartieController.Stop && !PartieController.Rounding;

    /// <summary>Asks the match to cast it, after that many seconds; refused without a trace when it is not ready then.</summary>
    public void UseSpell(float delay = 0)
    {
        if (delay <= 0) Demander();
        else After(delay, Demander);
    }

    /// <summary>For the sessions: the match has agreed, and it starts to work after <paramref name="delai"/>.</summary>
    public void LancerPouvoir(int pouvoirID, int pouvoirNiv, double delai, float lastUsed)
    {
        if (pouvoirID != monPouvoir.paramPouvoir.num || pouvoirNiv != monPouvoir.paramPouvoir.niveau) return;

        LastUsed = lastUsed;
        EnRoute = true;
        Delai = (float)delai;
        After(Delai, Commencer);
    }

    protected override void OnUpdate()
    {
        depuisDemande += Time.Delta;
        if (Etat == State.Using && Timer > usingTime)
        {
            Etat = State.Waiting;
            Sorts.StopIt(this);
        }

        if (Etat == State.Waiting && Timer > ReloadTime) Etat = State.Dispo;
    }

    private void Demander()
    {
        if (!PeutServir) return;

        depuisDemande = 0;
        if (Moi) SoundManager.CallSound(_IDSon.UtilisationChampis, 0.55f);
        MultiplayerEventsManager.SendStartPouvoirChampi(this, monPouvoir.paramPouvoir.num, monPouvoir.paramPouvoir.niveau, Floor.bottom);
    }

    private void Commencer()
    {
        Etat = State.Using;
        EnRoute = false;
        usingTime = Sorts.UseIt(this);
    }
}
