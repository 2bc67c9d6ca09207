/*
 * Puts one line of text on a stretched frame, and reuses the same label and frame for the search,
 * the opponent found and the result. These three go through Poser, which stops running animations
 * and resets the look; the caller then sets the heights and starts its own movement. Cacher clears
 * the line at once, Effacer fades it, and DoHideMessage lifts a result to the height of the
 * announcements.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>The one line over the shutters: the search, the opponent found, and on a ribbon the result.</summary>
public sealed class LigneDeMessage : Element
{
    private static readonly TextStyle
        recherche = TextStyle.Title with { Color = Palette.MoiClair },
        victoire = TextStyle.Title with { Color = Palette.Blanc, Foot = Palette.MoiClair, Shadow = TextStyle.Ink },
        defaite = TextStyle.Title with { Color = Palette.LuiPale, Foot = Palette.LuiVif, Shadow = TextStyle.Ink };

    public static readonly ParticleStyle Confettis = new("effets/confetti")
    {
        Burst = 90,
        Rate = 20,
        Duration = 4,
        Life = (2, 4),
        Speed = (2, 7),
        Direction = (50, 130),
        Gravity = new(0, -5),
        Drag = 0.7f,
        Area = new(6, 0.5f),
        Scale = (0.7f, 1.5f),
        Rotation = (0, 360),
        Spin = (-400, 400),
        Colors = [Palette.Jaune, Palette.Nectar, Palette.Ciel, Palette.VertPomme, Palette.Blanc],
        Confetti = true,
        StaysBehind = false,
    };

    private readonly Image fond = new("", "message") { Fill = Fill.Sliced };
    private readonly Label Partenaire = new("", 40, "texte") { Wraps = false, MinFontSize = 20 };
    private readonly Image rayons = new("effets/rayons", "rayons") { Size = new(900), Tint = Palette.Paille };
    private readonly Particles confettis = new(Confettis) { PlaysAtOnce = false };

    public LigneDeMessage() : base("ligne")
    {
        rayons.Add(new TurnEverytime(9));
        fond.Add(Partenaire);
        Add(rayons);
        Add(confettis);
        Add(fond);
    }

    /// <summary>
    /// Y grows upwards from the middle: a height of 1600 and a top margin of 40 give 800 - 40 - 80
    /// = 680.
    /// </summary>
    private float EnHaut => Height / 2 - RepositionnementCote.MargeHaut - 80;

    public void Cacher()
    {
        fond.KillTweens();
        fond.Active = false;
        rayons.Alpha = 0;
        confettis.Active = false;
    }

    /// <summary>
    /// The frame stays active at alpha 0; Poser sets the alpha back to 1 for the next line.
    /// </summary>
    public void Effacer() => fond.FadeAllTo(0, 0.15f);

    public void AfficheRecherchePartenaire()
    {
        Annoncer(Textes.RechercheAdversaire, recherche);
        // Swings between 1 and 1.04 until Poser, Cacher or DoHideMessage kills it.
        fond.ScaleTo(1.04f, 0.5f, Ease.InOutSine).Loop(backAndForth: true);
    }

    public void AffichePartenaireTrouve()
    {
        Annoncer(Textes.AdversaireTrouve, TextStyle.Title);
        fond.Sursauter(1.1f);
    }

    /// <param name="rslt">1 won, 0 draw, -1 lost.</param>
    public void AffichageResultat(int rslt)
    {
        var (ruban, texte, style) = rslt switch
        {
            > 0 => ("victoire", Textes.Victoire, victoire),
            < 0 => ("defaite", Textes.Defaite, defaite),
            _ => ("egalite", Textes.Egalite, TextStyle.Title),
        };
        Poser($"duel/ruban-{ruban}", new(600, 150), texte, style, taille: 64, marge: 190);
        // Comes after Poser, which leaves the heights alone; Annoncer puts the label back to 0.
        Partenaire.Y = 14;
        // Between the floors, where it hides neither queen.
        fond.Y = this.Devant(new(0, SurLeTerrain.Milieu - 0.6f)).Y;
        rayons.Y = fond.Y;
        confettis.Y = fond.Y;
        fond.Look.Alpha = 0;
        fond.Scale = new(1.55f);
        // After 0.1 s the ribbon drops from 1.55 to 1.22, holds that size, then settles to 1
        // between 2 and 2.4 s.
        fond.FadeAllTo(1, 0.25f).After(0.1f);
        fond.ScaleTo(1.22f, 0.2f).After(0.1f);
        fond.ScaleTo(1, 0.4f, Ease.OutBackBy(0.85f)).After(2);
        if (rslt <= 0) return;

        rayons.FadeTo(0.55f, 0.4f);
        confettis.Active = true;
        confettis.Play();
    }

    /// <summary>
    /// Changes the words and keeps ribbon and style, so it must follow AffichageResultat, which
    /// sets its own text.
    /// </summary>
    public void ChangeToForfait() => Partenaire.Text = Textes.ForfaitTitre;

    /// <summary>The result makes room for the shutters.</summary>
    public void DoHideMessage()
    {
        // The result's last shrink may still be waiting for its 2 seconds and would fight the
        // scaling to 0.9.
        fond.KillTweens();
        fond.ScaleTo(0.9f, 0.285f, Ease.OutBack).After(0.275f);
        fond.MoveYTo(EnHaut, 0.38f, Ease.InOutQuad).After(0.205f);
        rayons.FadeTo(0, 0.3f);
    }

    private void Annoncer(string texte, TextStyle style)
    {
        Poser("cadres/compteur", new(640, 84), texte, style, taille: 38, marge: 60);
        Partenaire.Y = 0;
        fond.Y = EnHaut;
    }

    private void Poser(string dessin, Vector2 mesure, string texte, TextStyle style, float taille, float marge)
    {
        // A looping pulse or a delayed tween of the previous line would go on changing the values
        // set below.
        fond.KillTweens();
        fond.Active = true;
        fond.Source = dessin;
        fond.Size = mesure;
        fond.Scale = Vector2.One;
        fond.Look.Alpha = 1;
        Partenaire.Text = texte;
        Partenaire.Style = style;
        Partenaire.FontSize = taille;
        // What the margin leaves for the text: 600 - 190 = 410 for a result, 640 - 60 = 580 for an
        // announcement.
        Partenaire.Size = new(mesure.X - marge, taille * 1.4f);
    }
}
