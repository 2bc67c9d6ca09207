namespace Pellomar.Game.Ui;

/// <summary>The small jumps by which things on the screen show that they live.</summary>
public static class Rebonds
{
    /// <summary>Swells and comes back.</summary>
    public static void Sursauter(this SceneObject chose, float taille = 1.22f, float repos = 1, float duree = 0.11f)
    {
        chose.KillTweens();
        new Sequence(chose).Add(chose.ScaleTo(taille * repos, duree, Ease.OutQuad)).Add(chose.ScaleTo(repos, duree * 1.4f, Ease.OutBack))
            .Start();
    }

    /// <summary>Says no.</summary>
    public static void Secouer(this SceneObject chose, float angle = 1.6f)
    {
        chose.KillTweens();
        var refus = new Sequence(chose);
        foreach (var vers in (ReadOnlySpan<float>)[1, -1, 0.7f, -0.4f, 0]) refus.Add(chose.RotateTo(vers * angle, 0.06f, Ease.InOutSine));
        refus.Start();
    }

    /// <summary>How every window opens.</summary>
    public static Motion Ouvrir(this SceneObject fenetre, float taille = 1)
    {
        fenetre.Scale = new(0.6f * taille);
        return fenetre.ScaleTo(taille, 0.28f, Ease.OutBack);
    }

    /// <summary>Comes out of nothing.</summary>
    public static Motion Jaillir(this SceneObject chose, float taille = 1, float duree = 0.3f)
    {
        chose.Active = true;
        chose.Scale = default;
        return chose.ScaleTo(taille, duree, Ease.OutBack);
    }

    /// <summary>Shrinks to nothing.</summary>
    public static Motion Rentrer(this SceneObject chose, float duree = 0.2f) =>
        chose.ScaleTo(0, duree, Ease.InBack).Then(() => chose.Active = false);
}
