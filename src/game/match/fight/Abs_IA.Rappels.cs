namespace Pellomar.Game.Match.Fight;

// Each device runs a spell from the hit that brings it. One that has missed the hit is reminded; all numbers travel in hundredths.
public abstract partial class Abs_IA
{
    /// <summary>To be told after its state, whose timers they build on.</summary>
    public IEnumerable<GameServer_ActionFruit_Fonction> Rappels()
    {
        if (isCrapauted) yield return Rappel(FighterAct.RemindOfToad, _InvisiIndividuel, _InvisiIndividuelTotale, PVSecCrapaud);
        if (Frozen || Poisonned || Rall || Paralyzed || SuperHeroed)
            yield return Rappel(FighterAct.RemindOfEffects, _timerSuperHero, _prctVitesseRall, _prctFrequenceRall, ByFart ? 1 : 0);
    }

    private static GameServer_ActionFruit_Fonction Rappel(FighterAct id, float a, float b, float c, float d = 0) =>
        new() { IdFunction = (int)id, int0 = Centiemes(a), int1 = Centiemes(b), int2 = Centiemes(c), int3 = Centiemes(d) };

    private static int Centiemes(float valeur) => (int)MathF.Round(valeur * 100);

    private void RappelerCrapaud(int reste, int total, int parSeconde)
    {
        _InvisiIndividuel = reste / 100f;
        _InvisiIndividuelTotale = total / 100f;
        PVSecCrapaud = parSeconde / 100f;
    }

    private void RappelerEffets(int heros, int vitesse, int frequence, int parUnPet)
    {
        if (_timerGel > 0) FreezeMe(_timerGel);
        if (_timerPara > 0) ParalizeMe(_timerPara, foudre: false);
        if (_timerRallenti > 0) RallMe(_timerRallenti, vitesse / 100f, frequence / 100f);
        if (_timerPoison > 0) PoisonneMoi(_timerPoison, DegatsPoisonActuel, fart: parUnPet > 0);
        if (heros > 0) SuperHeroteMe(heros / 100f);
    }
}
