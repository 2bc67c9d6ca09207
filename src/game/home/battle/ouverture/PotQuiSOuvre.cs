using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>
/// The pot of an opening, standing on its own place: it drops in, squashes, sheds its plant and grows a stem for each card.
/// </summary>
public sealed class PotQuiSOuvre : Element
{
    /// <summary>Where all pots stand in their drawing, and how much larger than it they are here.</summary>
    private const float milieu = 150, pied = 326, taille = 1.6f;

    private const float opaciteOmbre = 0.5f, opaciteRosace = 0.25f;
    private static readonly Vector2 etire = new(0.71f, 1.07f), ecrase = new(1.04f, 0.71f);

    private readonly Element corps = new("corps"), bord = new("bord");
    private readonly Image ombre = new Image("effets/ombre").De(420, 70), rosace = Icones.Creer("effets/rayons", 720);
    private readonly Image plante = new(), vase = new(), tige = new Image("ouverture/tige").A(Align.Bottom, 0, -24);
    private readonly Image medaille = Icones.Creer("", 130).A(Align.Center, 0, 96);
    private readonly Label numero = Typo.Blanc(taille: Theme.TexteJouer).A(Align.Center, 0, 100);
    private readonly EffetPotSpecial effet = new EffetPotSpecial().A(Align.Center, 0, 150);
    private readonly Particles feuilles = Eclats.Creer(Eclats.Feuilles);
    private Particles? effluve;

    public PotQuiSOuvre() : base("pot")
    {
        rosace.Y = 150;
        bord.Avec(new Image("ouverture/terre"), tige, feuilles);
        this.Avec(rosace, ombre, corps.Avec(effet, bord, plante, vase, medaille, numero));
    }

    /// <summary>Still out of sight.</summary>
    public void Preparer(TypePot type, AllureDuPot allure)
    {
        var dessin = HelperImagesPots.GetSpriteImagePot(type);
        Figer();
        Poser(plante, $"{dessin}#plante");
        Poser(vase, $"{dessin}#pot");
        bord.Y = plante.Y;
        plante.Scale = Vector2.One;
        plante.Alpha = 1;
        corps.Look.Alpha = 0;
        ombre.KillTweens();
        ombre.Alpha = 0;
        Marquer("", null);
        CouperLaTige();

        effet.SetColor(allure.Halo);
        rosace.Active = allure.Rosace is not null;
        rosace.Tint = allure.Rosace ?? Palette.Blanc;
        effluve?.Destroy();
        effluve = allure.Effluve is null ? null : Eclats.Creer(allure.Effluve);
        if (effluve is not null) bord.Add(effluve);
        Briller(false);
    }

    /// <summary>A clan's pot bears its step, a champion's pot its badge.</summary>
    public void Marquer(string texte, string? image)
    {
        numero.Text = texte;
        medaille.Active = image is not null;
        if (image is not null) medaille.Source = image;
    }

    public void Briller(bool oui)
    {
        rosace.Alpha = oui ? opaciteRosace : 0;
        if (!oui) effluve?.Stop();
        else effluve?.Play();
    }

    public IEnumerator<Wait> Tomber()
    {
        corps.Position = new(140, -70);
        corps.Scale = new(0.6f);
        corps.FadeAllTo(1, 0.1f);
        corps.ScaleTo(1, 0.15f);
        yield return corps.MoveTo(new Vector2(70, 280), 0.15f);

        ombre.FadeTo(opaciteOmbre, 0.15f);
        corps.ScaleTo(new Vector2(0.91f, 0.88f), 0.15f);
        yield return corps.MoveTo(Vector2.Zero, 0.15f);
    }

    /// <summary>Takes its run-up for a reward. The first time, that bursts its plant.</summary>
    public IEnumerator<Wait> Pousser()
    {
        yield return corps.ScaleTo(etire, 0.2f);
        yield return corps.ScaleTo(ecrase, 0.15f);

        if (plante.Alpha > 0)
        {
            plante.ScaleTo(1.5f, 0.15f);
            plante.FadeTo(0, 0.15f);
            feuilles.Play();
        }

        yield return corps.ScaleTo(1, 0.15f);
    }

    public void Germer()
    {
        tige.Scale = new(0.4f, 0);
        tige.ScaleTo(1, 0.4f, Ease.OutBack);
    }

    public void CouperLaTige()
    {
        tige.KillTweens();
        tige.Scale = Vector2.Zero;
    }

    public Motion SeTasser()
    {
        ombre.FadeTo(0, 0.5f);
        return corps.ScaleTo(ecrase, 0.15f);
    }

    /// <summary>The pot leaves the ground, and its plant grows back.</summary>
    public Motion Bondir()
    {
        plante.Scale = Vector2.Zero;
        plante.Alpha = 1;
        plante.ScaleTo(1, 0.5f, Ease.OutBack);
        return corps.ScaleTo(etire, 0.2f);
    }

    public void SeDetendre() => corps.ScaleTo(1, 0.2f);

    /// <summary>At rest, at once.</summary>
    public void Figer(bool avecSaPlante = false)
    {
        corps.KillTweens();
        plante.KillTweens();
        corps.Position = Vector2.Zero;
        corps.Scale = plante.Scale = Vector2.One;
        corps.Look.Alpha = 1;
        plante.Alpha = avecSaPlante ? 1 : 0;
    }

    // Each part keeps its place in the drawing, and turns around its own pivot.
    private static void Poser(Image image, string partie)
    {
        var dessin = Pictures.Get(partie);
        var zone = dessin.Area;
        image.Source = partie;
        image.Size = new Vector2(zone.Width, zone.Height) * taille;
        image.Pivot = new((dessin.Pivot.X - zone.Left) / zone.Width, (zone.Bottom - dessin.Pivot.Y) / zone.Height);
        image.Position = new Vector2(dessin.Pivot.X - milieu, pied - dessin.Pivot.Y) * taille;
    }
}
