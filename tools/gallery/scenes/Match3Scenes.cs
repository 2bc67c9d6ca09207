using System.Globalization;
using Pellomar.Game.Home;
using Pellomar.Game.Match3;
using Pellomar.Game.Models;

namespace Pellomar.Gallery.Scenes;

/// <summary>The board of fruit, with the wiring that the game does not give it. Swap two neighbours by two clicks or a slide.</summary>
public static class Match3Scenes
{
    /// <summary>The small board mirrors the large one at the end of each move, as an opponent would see it.</summary>
    public static SceneObject Board() => Build();

    /// <summary>Every special piece, side by side to be swapped together.</summary>
    public static SceneObject SpecialBoard() => Build("1 2 3 4 1", "2- 3| 1 2 4", "4 1 2* 3 2", "3 4 1| 4 1", "1* 2 3 1 3");

    /// <summary>Two mega pieces are swapped after a moment: their wave clears the board.</summary>
    public static SceneObject WaveBoard() => Build("1 2 3 4 1", "2 3 1 2 4", "4 1 2* 3* 2", "3 4 1 4 1", "1 2 3 1 3")
        .DoAfter(2.3f, static () => PlayBestMove());

    /// <summary>A swap is shown, waits for its turn, and is played.</summary>
    public static SceneObject WaitingBoard() => SpecialBoard()
        .DoAfter(1, static () =>
        {
            ControllerM3._movesDispos = 0;
            PlayBestMove();
            M3View.Instance!.PrepareMove();
        })
        .DoAfter(4, static () =>
        {
            ControllerM3._movesDispos = int.MaxValue;
            M3View.Instance!._retireTimerCase();
            M3View.Instance._dopreparedMove();
        });

    /// <summary>The best move, played again and again.</summary>
    public static SceneObject PlayingBoard()
    {
        var scene = SpecialBoard();
        scene.Add(new AutoPlayer());
        return scene;
    }

    /// <summary>Plays what the search finds; false if it finds nothing, or what it finds is refused.</summary>
    public static bool PlayBestMove()
    {
        if (UtilM3.getPropositon(M3View.Cells.Convert(cell => cell._item)) is not { } move) return false;

        ControllerM3.GestionClikGlisse(M3View.Casesgo.At(UtilM3.Place(move.A)));
        ControllerM3.GestionClikGlisse(M3View.Casesgo.At(UtilM3.Place(move.T)));
        return ControllerM3._moveEnCour;
    }

    /// <summary>
    /// Writes the board row by row: a colour for each cell, then - for a row piece, | for a column piece, * for a mega piece.
    /// </summary>
    public static void SetPieces(params string[] rows)
    {
        foreach (var (y, row) in rows.Index())
            foreach (var (x, piece) in row.Split(' ').Index())
                M3View.Casesgo[x, y]._setcolor_type_alpha1(piece[0] - '0', KindOf(piece[^1]));
    }

    public static PieceType KindOf(char sign) =>
        sign switch { '-' => PieceType.Row, '|' => PieceType.Column, '*' => PieceType.Mega, _ => PieceType.Normal };

    private static Canvas Build(params string[] rows)
    {
        var view = new M3View();
        var mirror = new PlateauConcurrent();
        view.Owner.Scale = new(2.6f);
        mirror.Owner.Scale = new(2);
        var canvas = MenuViewSprite.CreateCanvas("match3", out var screen);
        screen.With(
            new Image("backgrounds/battle").FillParent(),
            Frames.Panel(410, 410).CenteredOn(Align.Center, 0, 600).With(mirror.Owner),
            Frames.Panel(1010, 1010).CenteredOn(Align.Center, 0, -140).With(view.Owner),
            new Button(Texts.NewBoard, ButtonColor.Blue, Reshuffle).CenteredOn(Align.Center, 0, -730));
        canvas.Add(new BoardSetup(view, rows));
        return canvas;
    }

    // The board never shuffles itself, not even when it has no move left.
    private static void Reshuffle()
    {
        if (M3View.Instance is not { IsIdle: true, _movePrepared: false } view) return;

        ControllerM3._unselectall();
        view.InstanciationM3(ControllerM3.nbColonnes, ControllerM3.nbLignes);
        ControllerM3.FinDeSequence();
    }

    private sealed class AutoPlayer : Component
    {
        protected override void OnStart() => After(1, Play);

        private void Play()
        {
            if (M3View.Instance!.IsIdle && !PlayBestMove()) Reshuffle();
            After(1, Play);
        }
    }

    private sealed class BoardSetup(M3View view, string[] rows) : Component
    {
        protected override void OnStart()
        {
            ControllerM3.Forget();
            ControllerM3.vue = view;
            ControllerM3.CanPlay = () => view.IsIdle;
            ControllerM3._movesDispos = int.MaxValue;
            ControllerM3.BoardReady = static codes =>
                PlateauConcurrent.UpdateCasesOtherJoueur(codes.Select(code => code.ToString("D3", CultureInfo.InvariantCulture)));
            view.InstanciationM3(ControllerM3.nbColonnes, ControllerM3.nbLignes);
            SetPieces(rows);
            ControllerM3.FinDeSequence();
        }
    }
}
