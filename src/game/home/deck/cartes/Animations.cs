namespace Pellomar.Game.Home.Deck;

/// <summary>A loop that follows the clock, so that all cards move in step. It costs nothing until it is played.</summary>
public abstract class AnimeDeCarte : Component
{
    protected AnimeDeCarte() => Enabled = false;

    public bool IsPlaying
    {
        get => Enabled;
        set
        {
            Enabled = value;
            if (!value) Reposer();
        }
    }

    public void Play() => IsPlaying = true;

    public void Stop() => IsPlaying = false;

    protected abstract void Reposer();
}

/// <summary>Rocks a deck's card that offers its place.</summary>
public sealed class AnimeCarteDeckModeSelection(float degres = 1) : AnimeDeCarte
{
    private const float periode = 0.3f;

    protected override void OnUpdate() => Owner.Rotation = degres * (1 - 4 * MathF.Abs(Time.UnscaledNow % periode / periode - 0.5f));

    protected override void Reposer() => Owner.Rotation = 0;
}

/// <summary>The arrow of a gauge crouches and jumps.</summary>
public sealed class AnimeFlecheUpgrade : AnimeDeCarte
{
    private const float elan = 0.217f, saut = 0.124f;
    private static readonly Vector2 tassee = new(1, 0.75f), etiree = new(0.87f, 1.17f);

    protected override void OnUpdate()
    {
        var t = Time.Now % (elan + 2 * saut);
        Owner.Scale = t < elan ? Vector2.Lerp(Vector2.One, tassee, t / elan)
            : t < elan + saut ? Vector2.Lerp(tassee, etiree, (t - elan) / saut)
            : Vector2.Lerp(etiree, Vector2.One, (t - elan - saut) / saut);
    }

    protected override void Reposer() => Owner.Scale = Vector2.One;
}

/// <summary>A light sweeps along a gauge: it grows at the start, and fades at the end.</summary>
public sealed class AnimeJaugeUpgrade : AnimeDeCarte
{
    private const float Speed = 1.5f, Delay = 0.45f, course = 2.5f, opacite = 0.8f;

    // Along a gauge that reaches from -0.65 to 0.65.
    private const float longueur = 1.3f, nait = -0.75f, part = -0.5f, arrive = 0.49f, meurt = 1.42f;

    private readonly Jauge jauge;
    private readonly Image lueur;

    /// <summary>Puts itself on the gauge.</summary>
    public AnimeJaugeUpgrade(Jauge jauge)
    {
        this.jauge = jauge;
        jauge.Add(lueur = Cadres.Halo(0).De(jauge.Width * 0.4f, jauge.Height));
        jauge.Add(this);
        lueur.SiblingIndex = jauge.Icone.SiblingIndex;
        lueur.Active = false;
    }

    protected override void OnUpdate()
    {
        var a = Math.Max(0, Time.UnscaledNow % (Speed + Delay) - Delay) / Speed * course + nait;
        var naissance = Math.Min(1, (a - nait) / (part - nait));
        lueur.Active = true;
        lueur.X = Math.Clamp(a, part, arrive) / longueur * jauge.Width;
        lueur.Scale = new(naissance, 1);
        lueur.Alpha = opacite * naissance * Math.Clamp((meurt - a) / (meurt - arrive), 0, 1);
    }

    protected override void Reposer() => lueur.Active = false;
}

/// <summary>Both signs of a card that can grow right now.</summary>
public sealed class MarquesDUpgrade(Jauge jauge)
{
    private readonly AnimeFlecheUpgrade fleche = jauge.Icone.With(new AnimeFlecheUpgrade());
    private readonly AnimeJaugeUpgrade lueur = new(jauge);

    public bool Jouent { get => fleche.IsPlaying; set => fleche.IsPlaying = lueur.IsPlaying = value; }
}
