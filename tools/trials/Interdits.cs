using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Match.Units;

namespace Pellomar.Trials;

/// <summary>What must never be in a match. After each frame every fighter is held against each row of the table.</summary>
public sealed class Interdits
{
    /// <param name="Nom">What its figure is called.</param>
    /// <param name="Faute">What the fighter does, told to whoever has to mend it.</param>
    /// <param name="Apres">Seconds: what is over sooner is only the moment between two rules.</param>
    private sealed record Interdit(string Nom, string Faute, float Apres, Func<Vu, bool> Arrive)
    {
        /// <summary>It may last this many more of the fighter's own pauses between two strikes.</summary>
        public float EtIntervalles { get; init; }
    }

    private static readonly Interdit[] table =
    [
        new("springs", "jumps along the lane within a frame", 0,
            static vu => vu.Etage == vu.Ia.FloorFruit && vu.Pas is > 0.25f and < 50),
        new("off.the.lane", "is before or behind the lane", 0.6f,
            static vu => vu.Ia.DistanceParcourueX is < -5 or > 15),
        new("seen.elsewhere", "is seen elsewhere than it stands", 0.2f,
            static vu => !vu.Ia.CantRepositionne && vu.EcartALImage > 0.3f),
        new("behind.a.tower", "stands beside or behind the enemy's tower", 1,
            static vu => vu.Ia is not AI_Ninja && vu.Ia.NotMyFloor && vu.Ia.DistanceParcourueX > 10.9f),
        new("harmless.aims", "aims at a flyer, whom it cannot hurt", 0.5f,
            static vu => vu.Ia is { canAerien: false, Cible.isaerien: true }),
        new("idle.strikers", "has a target and does not strike", 1,
            static vu => vu.Ia.Cible is not null && vu.PeutFrapper && !vu.FaitUnGeste) { EtIntervalles = 1.5f },
    ];

    private readonly Dictionary<Abs_IA, Vu> vus = [];
    private readonly List<string>[] fautes = [.. table.Select(static _ => new List<string>())];

    /// <summary>One life of a fighter: what it does now, and what was seen of it a frame ago.</summary>
    private sealed class Vu(Abs_IA ia)
    {
        private float x = ia.DistanceParcourueX;

        public Abs_IA Ia => ia;
        public int Vie { get; } = ia.GetIDTemporaire;
        public Floor Etage { get; private set; } = ia.FloorFruit;

        /// <summary>For how long it has broken each row of the table.</summary>
        public float[] Depuis { get; } = new float[table.Length];

        public float Pas => Math.Abs(ia.DistanceParcourueX - x);

        public float EcartALImage =>
            Math.Abs((ia.WorldX - MapController.GetPositionSpawn(ia._isLeft, ia.FloorFruit).X) * ia.Sens - ia.DistanceParcourueX);

        public bool PeutFrapper =>
            ia is { PasMechant: false, Frozen: false, Paralyzed: false, Rall: false, isCrapauted: false } && ia.Puissance != 0;

        public bool FaitUnGeste => ia.Get<Animator>() is not { State: Gestes.Repos or Gestes.Marche };

        public void Retenir()
        {
            x = ia.DistanceParcourueX;
            Etage = ia.FloorFruit;
        }
    }

    /// <summary>Begins a match, and returns what is to be called after each of its frames.</summary>
    public Action Surveiller(int match)
    {
        vus.Clear();
        return () => Regarder(match);
    }

    private void Regarder(int match)
    {
        foreach (var ia in ControllerCombat.UnitsJ1.Concat(ControllerCombat.UnitsJ2))
        {
            if (!EstEnJeu(ia)) continue;

            if (!vus.TryGetValue(ia, out var vu) || vu.Vie != ia.GetIDTemporaire) vus[ia] = vu = new(ia);
            for (var i = 0; i < table.Length; i++) Juger(i, vu, match);
            vu.Retenir();
        }
    }

    /// <summary>Prints how often each row was broken; the report fails when one was.</summary>
    public void Dire(Report rapport)
    {
        for (var i = 0; i < table.Length; i++) rapport.None(table[i].Nom, fautes[i]);
    }

    private static bool EstEnJeu(Abs_IA ia) =>
        ia is not Fruit_Cactus and { IsTower: false, Initialized: true, SurLeTerrain: true, isBeingAspired: false };

    private void Juger(int i, Vu vu, int match)
    {
        if (!table[i].Arrive(vu))
        {
            vu.Depuis[i] = 0;
            return;
        }

        var limite = table[i].Apres + table[i].EtIntervalles * vu.Ia.monFruit.attaque_fequence;
        var avant = vu.Depuis[i];
        vu.Depuis[i] += Time.Delta;
        if (avant <= limite && vu.Depuis[i] > limite)
            fautes[i].Add(FormattableString.Invariant(
                $"--seed {match}, after {MultiplayerEventsManager.TempEcoule:0.0} s: it {table[i].Faute}: {vu.Ia}"));
    }
}
