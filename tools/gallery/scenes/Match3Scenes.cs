using System.Globalization;
using Pellomar.Game.Home;
using Pellomar.Game.Match3;
using Pellomar.Game.Models;

namespace Pellomar.Gallery.Scenes;

/// <summary>The board of fruit, with the wiring that the game does not give it. Swap two neighbours by two clicks or a slide.</summary>
public static class Match3Scenes
{
    /// <summary>The small board mirrors the large one at the end of each move, as an opponent would see it.</summary>
    public static SceneObject Plateau() => Monter();

    /// <summary>Every special piece, side by side to be swapped together.</summary>
    public static SceneObject PlateauSpecial() => Monter("1 2 3 4 1", "2- 3| 1 2 4", "4 1 2* 3 2", "3 4 1| 4 1", "1* 2 3 1 3");

    /// <summary>Two mega pieces are swapped after a moment: their wave clears the board.</summary>
    public static SceneObject PlateauVague() => Monter("1 2 3 4 1", "2 3 1 2 4", "4 1 2* 3* 2", "3 4 1 4 1", "1 2 3 1 3")
        .Apres(2.3f, static () => JouerLeMeilleurCoup());

    /// <summary>A swap is shown, waits for its turn, and is played.</summary>
    public static SceneObject PlateauEnAttente() => PlateauSpecial()
        .Apres(1, static () =>
        {
            ControllerM3._movesDispos = 0;
            JouerLeMeilleurCoup();
            M3View.Instance!.PrepareMove();
        })
        .Apres(4, static () =>
        {
            ControllerM3._movesDispos = int.MaxValue;
            M3View.Instance!._retireTimerCase();
            M3View.Instance._dopreparedMove();
        });

    /// <summary>The best move, played again and again.</summary>
    public static SceneObject PlateauQuiJoue()
    {
        var scene = PlateauSpecial();
        scene.Add(new Joueur());
        return scene;
    }

    /// <summary>Plays what the search finds; false if it finds nothing, or what it finds is refused.</summary>
    public static bool JouerLeMeilleurCoup()
    {
        if (UtilM3.getPropositon(M3View.Cellules.Convertir(une => une._item)) is not { } coup) return false;

        ControllerM3.GestionClikGlisse(M3View.Casesgo.At(UtilM3.Place(coup.A)));
        ControllerM3.GestionClikGlisse(M3View.Casesgo.At(UtilM3.Place(coup.T)));
        return ControllerM3._moveEnCour;
    }

    /// <summary>
    /// Writes the board row by row: a colour for each cell, then - for a row piece, | for a column piece, * for a mega piece.
    /// </summary>
    public static void Poser(params string[] lignes)
    {
        foreach (var (y, ligne) in lignes.Index())
            foreach (var (x, piece) in ligne.Split(' ').Index())
                M3View.Casesgo[x, y]._setcolor_type_alpha1(piece[0] - '0', Genre(piece[^1]));
    }

    public static TypePiece Genre(char signe) =>
        signe switch { '-' => TypePiece.Ligne, '|' => TypePiece.Colonne, '*' => TypePiece.Mega, _ => TypePiece.Normale };

    private static Canvas Monter(params string[] lignes)
    {
        var vue = new M3View();
        var miroir = new PlateauConcurrent();
        vue.Owner.Scale = new(2.6f);
        miroir.Owner.Scale = new(2);
        var canvas = MenuViewSprite.CreerCanvas("match3", out var ecran);
        ecran.Avec(
            new Image("fonds/combat").FillParent(),
            Cadres.Panneau(410, 410).CentreSur(Align.Center, 0, 600).Avec(miroir.Owner),
            Cadres.Panneau(1010, 1010).CentreSur(Align.Center, 0, -140).Avec(vue.Owner),
            new Bouton(Textes.NouveauPlateau, Teinte.Bleu, Redistribuer).CentreSur(Align.Center, 0, -730));
        canvas.Add(new Branchement(vue, lignes));
        return canvas;
    }

    // The board never shuffles itself, not even when it has no move left.
    private static void Redistribuer()
    {
        if (M3View.Instance is not { Calme: true, _movePrepared: false } vue) return;

        ControllerM3._unselectall();
        vue.InstanciationM3(ControllerM3.nbColonnes, ControllerM3.nbLignes);
        ControllerM3.FinDeSequence();
    }

    private sealed class Joueur : Component
    {
        protected override void OnStart() => After(1, Jouer);

        private void Jouer()
        {
            if (M3View.Instance!.Calme && !JouerLeMeilleurCoup()) Redistribuer();
            After(1, Jouer);
        }
    }

    private sealed class Branchement(M3View vue, string[] lignes) : Component
    {
        protected override void OnStart()
        {
            ControllerM3.Oublier();
            ControllerM3.vue = vue;
            ControllerM3.PeutJouer = () => vue.Calme;
            ControllerM3._movesDispos = int.MaxValue;
            ControllerM3.TableauPret = static codes =>
                PlateauConcurrent.UpdateCasesOtherJoueur(codes.Select(code => code.ToString("D3", CultureInfo.InvariantCulture)));
            vue.InstanciationM3(ControllerM3.nbColonnes, ControllerM3.nbLignes);
            Poser(lignes);
            ControllerM3.FinDeSequence();
        }
    }
}
