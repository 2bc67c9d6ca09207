using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>Two shutters that close over any scene, each with its player, and the badge between them, which counts down.</summary>
public sealed class Volets : Element
{
    /// <summary>The middle of our side, once it has pushed the other away.</summary>
    public const float MilieuDeGauche = -113;

    // Their slanted edges meet in the middle of the screen.
    private const float ferme = 277, course = 780, xInfos = 205, tailleBadge = 0.68f, auDela = -2000;

    private readonly Image fond = new("", "fond") { Tint = Palette.Violet };
    private readonly Image fondNoir = new("", "nuit") { Tint = Palette.Encre };
    private readonly Image fondLeft = new("duel/volet-bleu", "gauche");
    private readonly Image fondRight = new("duel/volet-rouge", "droite");
    private readonly Image badge = new("duel/badge", "badge");
    private readonly Label mot = new("", 110, "mot") { Position = new(0, 4) };
    private readonly Image loupe = new("duel/loupe", "loupe") { Size = new(170, 181) };

    public Volets() : base("volets")
    {
        badge.Add(mot);
        Add(fond.FillParent(auDela, auDela, auDela, auDela));
        Add(fondNoir.FillParent(auDela, auDela, auDela, auDela));
        foreach (var element in (Element[])[fondRight, fondLeft, loupe, badge, J1, J2]) Add(element);
    }

    public InfosJoueur J1 { get; } = new(moi: true);

    public InfosJoueur J2 { get; } = new(moi: false);

    /// <summary>Tall screens show the players further apart.</summary>
    private float Ecart => Math.Min(1.5f, Height / Canvas.Reference.Y);

    /// <summary>At once, with nothing left on the screen.</summary>
    public void Ouvrir()
    {
        foreach (var chose in AllBelow<SceneObject>()) chose.KillTweens();
        fond.Alpha = 0;
        fondNoir.Alpha = 0;
        fondLeft.X = -ferme - course;
        fondRight.X = ferme + course;
        J1.Ranger(new(-xInfos - course, 185 * Ecart));
        J2.Ranger(new(xInfos + course, -200 * Ecart));
        badge.Position = default;
        badge.Scale = default;
        badge.Look.Alpha = 1;
        mot.Text = "VS";
        mot.Scale = Vector2.One;
        loupe.Active = false;
    }

    public void FermerAGauche(float duree)
    {
        fondLeft.MoveXTo(-ferme, duree, Ease.OutCubic);
        J1.MoveXTo(-xInfos, duree * 1.3f, Ease.OutBack);
        badge.ScaleTo(tailleBadge, duree, Ease.OutBack).After(duree / 2);
        fond.FadeTo(1, duree);
        fondNoir.Alpha = 0.3f;
        fondNoir.FadeTo(1, 10).After(0.65f);
    }

    public void Chercher()
    {
        loupe.Jaillir(duree: 0.15f);
        loupe.Position = new(xInfos - 30, -170 * Ecart);
        loupe.MoveTo(loupe.Position + new Vector2(70, -50), 0.6f, Ease.InOutSine).Loop(backAndForth: true);
    }

    public void FermerADroite(float duree)
    {
        fondRight.MoveXTo(ferme, duree, Ease.OutCubic);
        J2.MoveXTo(xInfos, duree * 1.3f, Ease.OutBack);
        loupe.KillTweens();
        loupe.Rentrer(0.15f);
    }

    public void Taire() => mot.ScaleTo(0, 0.1f);

    /// <summary>The badge says a word of the countdown, as long as a step lasts.</summary>
    public void Compter(string texte, float duree)
    {
        mot.KillTweens();
        mot.Text = texte;
        mot.Scale = default;
        mot.ScaleTo(1.25f, 0.1f, Ease.OutBack);
        mot.ScaleTo(0, 0.1f).After(duree - 0.1f);
    }

    /// <summary>The field appears; the badge stays.</summary>
    public Motion Disparaitre(float duree)
    {
        fondNoir.KillTweens();
        fondNoir.Alpha = 0;
        fond.Alpha = 0;
        J1.MoveXTo(-xInfos - course, duree, Ease.InBack);
        J2.MoveXTo(xInfos + course, duree, Ease.InBack);
        fondLeft.MoveXTo(-ferme - course, duree, Ease.InCubic);
        return fondRight.MoveXTo(ferme + course, duree, Ease.InCubic);
    }

    public Motion RangerLeBadge()
    {
        badge.FadeAllTo(0, 0.25f);
        return badge.ScaleTo(0, 0.25f, Ease.InBack);
    }

    public void FadeFondNoir() => fondNoir.FadeTo(0.65f, 0.75f);

    /// <summary>Both at once, after the match; the players come a moment later.</summary>
    public void Refermer(float duree)
    {
        fondLeft.MoveXTo(-ferme, duree, Ease.OutCubic);
        fondRight.MoveXTo(ferme, duree, Ease.OutCubic);
        J1.X = -xInfos;
        J2.X = xInfos;
    }

    public void AffichageElementsVolets()
    {
        J1.FadeAllTo(1, 0.2f);
        J2.FadeAllTo(1, 0.2f);
        badge.Scale = new(1.35f);
        badge.Look.Alpha = 0;
        badge.ScaleTo(tailleBadge * 0.7f, 0.35f, Ease.InQuad);
        badge.FadeAllTo(1, 0.35f);
    }

    public void HideTours()
    {
        J1.HideTours();
        J2.HideTours();
    }

    /// <summary>Our side pushes the other away, to make room for the queen's island and the rewards.</summary>
    public void DeplacerVolets()
    {
        const float duree = 0.3f;
        var pas = Width / 5.2f;
        fondLeft.MoveBy(new(pas, 0), duree, Ease.OutCubic);
        fondRight.MoveBy(new(pas, 0), duree, Ease.OutCubic);
        badge.MoveBy(new(pas, 0), duree, Ease.OutCubic);
        // Low screens have less room between the ribbon and the rewards.
        J1.MonterSurLIle(new(MilieuDeGauche, 212 * Ecart - 69), Math.Min(1.3f, 1.08f * Ecart), duree);
        J2.MoveBy(new(Width / 13, -64 * Ecart), duree, Ease.OutCubic);
        J2.ScaleTo(0.7f, duree, Ease.OutCubic);
    }
}
