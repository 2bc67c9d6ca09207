namespace Pellomar.Game.Fight;

// Each device runs a spell from the hit that brings it. One that has missed the hit is reminded; all numbers travel in hundredths.
public abstract partial class Abs_IA
{
    /// <summary>
    /// Messages for a device that has missed the hits behind the fighter's effects. Send them after its state: they build on the timers in
    /// it.
    /// </summary>
    public IEnumerable<GameServer_ActionFruit_Fonction> CreateEffectActions()
    {
        if (isCrapauted) yield return CreateEffectAction(FighterAct.RestoreToad, _InvisiIndividuel, _InvisiIndividuelTotale, PVSecCrapaud);
        if (Frozen || Poisonned || Rall || Paralyzed || SuperHeroed)
            yield return CreateEffectAction(FighterAct.RestoreEffects, _timerSuperHero, _prctVitesseRall, _prctFrequenceRall, ByFart ? 1 : 0);
    }

    private static GameServer_ActionFruit_Fonction CreateEffectAction(FighterAct id, float a, float b, float c, float d = 0) =>
        new() { IdFunction = (int)id, int0 = ToHundredths(a), int1 = ToHundredths(b), int2 = ToHundredths(c), int3 = ToHundredths(d) };

    private static int ToHundredths(float value) => (int)MathF.Round(value * 100);

    private void RestoreToad(int remaining, int total, int perSecond)
    {
        _InvisiIndividuel = remaining / 100f;
        _InvisiIndividuelTotale = total / 100f;
        PVSecCrapaud = perSecond / 100f;
    }

    private void RestoreEffects(int hero, int speed, int frequency, int byFart)
    {
        if (_timerGel > 0) FreezeMe(_timerGel);
        if (_timerPara > 0) ParalizeMe(_timerPara, lightning: false);
        if (_timerRallenti > 0) RallMe(_timerRallenti, speed / 100f, frequency / 100f);
        if (_timerPoison > 0) PoisonneMoi(_timerPoison, DegatsPoisonActuel, fart: byFart > 0);
        if (hero > 0) SuperHeroteMe(hero / 100f);
    }
}
