namespace Pellomar.Game.Match3;

/// <summary>What the whole board shares: the choice of cells, and the flags that drive the turn loop of <see cref="M3View"/>.</summary>
public static class ControllerM3
{
    public const int nbLignes = 5, nbColonnes = 5;

    public static M3View? vue { get; set; }

    /// <summary>Whoever shows the board says when it may be played; until then no cell answers.</summary>
    public static Func<bool>? CanPlay { get; set; }

    public static bool _canMove => CanPlay?.Invoke() ?? false;

    /// <summary>The moves that the player may make, granted by whoever shows the board. A swap needs one, the hint two.</summary>
    public static int _movesDispos { get; set; }

    /// <summary>Called with the codes of all cells at the end of each sequence.</summary>
    public static Action<int[]>? BoardReady { get; set; }

    public static Case? _selectedCase { get; set; }

    public static Case? _targettedCase { get; set; }

    public static Swap LastSwap { get; set; }

    /// <summary>Test for matches as soon as nothing falls.</summary>
    public static bool _havetocheckExplosions { get; set; }

    public static bool _havetoMakeExplosions { get; set; }

    /// <summary>Let the pieces fall as soon as no mega effect lives.</summary>
    public static bool _havetocheckChute { get; set; }

    public static bool _moveEnCour { get; set; }

    public static void _eraseSens() => LastSwap = Swap.None;

    public static void _unselectall()
    {
        _selectedCase = _targettedCase = null;
        vue?._unselect();
    }

    /// <summary>A press on a cell, or a slide into it: the first is selected, and the second is swapped with it.</summary>
    public static void GestionClikGlisse(Case touched)
    {
        if (!_canMove)
        {
            _unselectall();
            return;
        }

        vue?._setSelecteur(touched.pos);
        if (_selectedCase is null)
        {
            _targettedCase = null;
            _selectedCase = touched;
            LastSwap = LastSwap with { Pos1 = touched.pos };
        }
        else if (_targettedCase is null)
        {
            _targettedCase = touched;
            LastSwap = LastSwap with { Pos2 = touched.pos };
            if (!TestsCases._testsAdjacentes(_selectedCase.Cell, touched.Cell)) _unselectall();
            else if (_movesDispos > 0) vue?._movecases();
        }
    }

    public static void FinDeSequence()
    {
        _moveEnCour = false;
        BoardReady?.Invoke(CreationTableauAEnvoyer());
        vue?.FinDeSequence();
    }

    /// <summary>The codes of all cells, column by column.</summary>
    public static int[] CreationTableauAEnvoyer() => [.. M3View.Casesgo.All().Select(cell => cell._item.Code)];

    public static void Reset() => _havetocheckExplosions = false;

    /// <summary>No board, no permission, no turn under way.</summary>
    public static void Forget()
    {
        vue = null;
        CanPlay = null;
        BoardReady = null;
        _movesDispos = 0;
        _selectedCase = _targettedCase = null;
        LastSwap = default;
        _havetocheckExplosions = _havetoMakeExplosions = _havetocheckChute = _moveEnCour = Case.Gliss = false;
    }
}
