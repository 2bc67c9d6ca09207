/*
 * Moves two shutters, two players and a badge between an open and a closed place, in a fixed order
 * of calls. AfficheRecherchePartenaire resets every piece and closes the near side;
 * AffichePartenaireTrouve closes the far side and brings in the badge. DisapearUnnecessary then
 * opens both sides again while Compter changes the word on the badge, and Finir shrinks the badge
 * and switches the screen off. The methods only start tweens and return at once, so the caller
 * does the waiting between them.
 */
using System.Globalization;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>Two shutters that close over any scene, each with its player, and the badge between them, which counts down.</summary>
public sealed class EcranVersus : Element
{
    // Their slanted edges meet in the middle of the screen.
    private const float ferme = 277, ouvert = 780, infos = 176;

    private readonly Image nuit = new("", "nuit") { Tint = Palette.Encre };
    private readonly Image gauche = new("duel/volet-bleu", "gauche");
    private readonly Image droite = new("duel/volet-rouge", "droite");
    private readonly Image badge = new("duel/badge", "badge") { TakesInput = false };
    private readonly Label mot = new("", 110, "mot") { Position = new(0, 4) };
    private readonly Image loupe = new("duel/loupe", "loupe") { Size = new(170, 181), TakesInput = false };
    private readonly Label message = new("", 40, "message") { Anchors = Align.Top, Position = new(0, -100), Width = 700 };
    private readonly InfosJoueur moi = new("duel/reine-bleue-joie");
    private readonly InfosJoueur adversaire = new("duel/reine-rouge-joie");

    public EcranVersus() : base("versus")
    {
        badge.Add(mot);
        foreach (var element in (Element[])[nuit.FillParent(-2000, -2000, -2000, -2000), droite, gauche, moi, adversaire, loupe, badge,
            message])
            Add(element);
        Active = false;
    }

    /// <summary>The near player's shutter closes.</summary>
    public void AfficheRecherchePartenaire(float duree)
    {
        // Tweens of an earlier showing may still be running or waiting, and would pull the pieces
        // away from the places set below.
        foreach (var chose in (SceneObject[])[nuit, gauche, droite, badge, moi, adversaire, message, loupe]) chose.KillTweens();
        Active = true;
        Look.Alpha = 1;
        nuit.Alpha = 0;
        // Takes back what DisapearUnnecessary has set.
        IsOutOfReach = false;
        // The constant ouvert is a distance, not a place: a shutter closes at 277 from the middle
        // and waits at 277 + 780 = 1057. The players likewise go from 956 to 176.
        gauche.X = -ferme - ouvert;
        droite.X = ferme + ouvert;
        moi.Position = new(-infos - ouvert, 250);
        adversaire.Position = new(infos + ouvert, -250);
        badge.Scale = default;
        mot.Text = "VS";
        // The countdown leaves the word at scale 0, so it has to be restored for "VS".
        mot.Scale = Vector2.One;
        moi.Montrer(ModelJoueur.nom, ModelInfoClub.club_nom, ModelJoueur.coupe);

        gauche.MoveXTo(-ferme, duree, Ease.OutCubic);
        // Takes 1.3 times as long as the shutter, so the player settles just after it: 0.39 s
        // against 0.3 s.
        moi.MoveXTo(-infos, duree * 1.3f, Ease.OutBack);
        // Two fades in a row: with a duree of 0.3 the night reaches 0.6 as the shutter closes, and
        // hides the scene fully at 0.7 s.
        nuit.FadeTo(0.6f, duree);
        nuit.FadeTo(1, 0.4f).After(duree);
        Dire(Textes.RechercheAdversaire);
        loupe.Jaillir();
        loupe.Position = new(infos - 40, -210);
        // Swings around the place of the missing player, from 136 to 216 across, with infos = 176
        // in the middle.
        loupe.MoveTo(new Vector2(infos + 40, -250), 0.6f, Ease.InOutSine).Loop(backAndForth: true);
    }

    /// <summary>The other player is known: his shutter closes too.</summary>
    public void AffichePartenaireTrouve(ParamsPartieJoueur joueur, float duree)
    {
        adversaire.Montrer(joueur.nom_joueur, joueur.nom_clan, joueur.coupes);
        droite.MoveXTo(ferme, duree, Ease.OutCubic);
        adversaire.MoveXTo(infos, duree * 1.3f, Ease.OutBack);
        // The badge starts shortly before the shutter arrives: at 0.18 s when duree is 0.225.
        badge.Jaillir(0.76f).After(duree * 0.8f);
        Dire(Textes.AdversaireTrouve);
        loupe.Rentrer();
    }

    /// <summary>The badge says a word of the countdown, as long as a step lasts.</summary>
    public void Compter(string texte, float duree)
    {
        // The shrinking of the last word could otherwise still act on the new one.
        mot.KillTweens();
        mot.Text = texte;
        mot.Scale = default;
        mot.ScaleTo(1.25f, 0.1f, Ease.OutBack);
        // With a duree of 0.32 the word grows until 0.1 s, holds, and shrinks from 0.22 to 0.32 s.
        // Below 0.2 s the two tweens would overlap.
        mot.ScaleTo(0, 0.1f).After(duree - 0.1f);
    }

    /// <summary>The field appears; the badge still counts.</summary>
    public void DisapearUnnecessary(float duree)
    {
        IsOutOfReach = true;
        gauche.MoveXTo(-ferme - ouvert, duree, Ease.InCubic);
        droite.MoveXTo(ferme + ouvert, duree, Ease.InCubic);
        moi.MoveXTo(-infos - ouvert, duree, Ease.InBack);
        adversaire.MoveXTo(infos + ouvert, duree, Ease.InBack);
        // The second fade of the search may still be under way, and would darken the field again.
        nuit.KillTweens();
        nuit.FadeTo(0, duree);
        message.FadeAllTo(0, 0.15f);
    }

    /// <summary>
    /// The badge is the last piece to go, so the whole screen is switched off only when it has
    /// shrunk.
    /// </summary>
    public void Finir(float duree) => badge.ScaleTo(0, duree, Ease.InBack).Then(() => Active = false);

    private void Dire(string texte)
    {
        message.Text = texte;
        // DisapearUnnecessary fades the message out, so each new text has to make it visible
        // again.
        message.Look.Alpha = 1;
        message.Sursauter(1.1f);
    }

    /// <summary>A player of the match: his queen, his name, his club, his cups.</summary>
    private sealed class InfosJoueur : Element
    {
        private readonly Label nom = new("", 40, "nom")
        {
            IsPlain = true,
            Wraps = false,
            MinFontSize = 18,
            Size = new(320, 50),
            Position = new(0, -108),
        };
        private readonly Label clan = new("", 26, "clan")
        {
            IsPlain = true,
            Wraps = false,
            MinFontSize = 14,
            Size = new(320, 34),
            Position = new(0, -146),
            Style = TextStyle.Title with { Color = Palette.OrClair },
        };
        private readonly Label coupes = new("", 32, "coupes") { Position = new(18, -186) };

        public InfosJoueur(string reine) : base("joueur")
        {
            // The rocking is attached to the picture alone, so name, club and cups keep still.
            Add(new Image(reine)
            {
                Size = new(240),
                Position = new(0, 26),
                TakesInput = false,
                Contents = { new Bercement { Periode = 0.8f, Trajet = new(0, 9), Souffle = new(-0.02f, 0.03f) } },
            });
            Add(nom);
            Add(clan);
            Add(coupes);
            Add(new Image("ui/trophee") { Size = new(38), Position = new(-34, -186), TakesInput = false });
        }

        public void Montrer(string leNom, string? leClan, int nombre)
        {
            nom.Text = leNom;
            // A player without a club gets an empty line; the cups below stay where they are.
            clan.Text = leClan ?? "";
            coupes.Text = nombre.ToString(CultureInfo.CurrentCulture);
        }
    }
}
