/*
 * Carries out the swap of the two cells chosen through ControllerM3. _movecases tries it on the
 * trial grid, then either plays it or sends both pieces out and back, and clears the choice in
 * both cases. Play turns an accepted swap into a mega combo, a double blast or a plain exchange
 * followed by a match test. PrepareMove and _dopreparedMove split this in two for a swap that has
 * to wait, and the choice must survive between them, because Selected and Targeted throw without
 * it.
 */
using Pellomar.Game.Home;

namespace Pellomar.Game.Match3;

// The swap of the selected and the targeted cell.
public sealed partial class M3View
{
    private const float _timeMove = 0.2f;

    private readonly Image CaseLoad1 = RecuperationSpritePiece.Square("match3/selector", _taillePiece);
    private readonly Image CaseLoad2 = RecuperationSpritePiece.Square("match3/selector", _taillePiece);
    private readonly Element TimerCaseMovill =
        new Element("waiting") { Pivot = Align.TopLeft, Size = new(_taillePiece) }.With(Icons.Create(Icons.Clock, _taillePiece / 2f));

    public bool _movePrepared { get; private set; }

    private static Case Selected => ControllerM3._selectedCase ?? throw new InvalidOperationException("No cell is selected.");

    private static Case Targeted => ControllerM3._targettedCase ?? throw new InvalidOperationException("No cell is targeted.");

    /// <summary>
    /// Cells (1, 2) and (2, 2) give (1.5, 2); the cast makes the halving happen in Vector2.
    /// </summary>
    private static Vector2 _getposmiddle => ((Vector2)Selected.pos + Targeted.pos) / 2;

    /// <summary>Tries the swap on the trial grid only.</summary>
    public bool _moveok()
    {
        // Copying the board anew wipes out the swap tried by an earlier call. The combos are
        // judged on the real items, the plain move on the swapped copies.
        _cloneCases();
        trialGrid.At(Selected.pos).SwapWith(trialGrid.At(Targeted.pos));
        return TestsCases._comboMegaAuthorized(Selected._item, Targeted._item) != MegaCombo.None
            || TestsCases._comboSuperAuthorized(Selected._item, Targeted._item)
            || TestsCases._deplacementAuthorized(trialGrid);
    }

    public void _movecases()
    {
        // An accepted move keeps the flag up, and the board not idle, until
        // ControllerM3.FinDeSequence lowers it.
        ControllerM3._moveEnCour = _moveok();
        if (ControllerM3._moveEnCour) Play(Selected, Targeted);
        else
        {
            Selected.Goto(Targeted.pos, back: true, _timeMove);
            Targeted.Goto(Selected.pos, back: true, _timeMove);
        }

        // Must come last, since the lines above still read the choice. Callbacks that run later
        // use the cells handed to Play instead.
        ControllerM3._unselectall();
    }

    /// <summary>Shows the swap that waits for its turn.</summary>
    public void PrepareMove()
    {
        CaseLoad1.Position = Selected._getpos;
        CaseLoad2.Position = Targeted._getpos;
        TimerCaseMovill.Position = Case._getposcase(_getposmiddle);
        CaseLoad1.Active = CaseLoad2.Active = TimerCaseMovill.Active = _movePrepared = true;
    }

    public void _dopreparedMove()
    {
        _movecases();
        _movePrepared = false;
    }

    /// <summary>
    /// Only hides the markers; _movePrepared is lowered by _dopreparedMove.
    /// </summary>
    public void _retireTimerCase() => CaseLoad1.Active = CaseLoad2.Active = TimerCaseMovill.Active = false;

    private static void Play(Case s, Case t)
    {
        var combo = TestsCases._comboMegaAuthorized(s._item, t._item);
        // Read before the items change places: with a mega piece in s and colour 3 in t, the combo
        // works on colour 3.
        var color = (s._item.IsMega ? t : s)._item.item_color;

        // Before the combos: the wave of two mega pieces rewrites the types, and that must stand.
        s._item.SwapWith(t._item);
        if (combo != MegaCombo.None) _doMegaCombo(s, t, combo, color);
        else if (TestsCases._comboSuperAuthorized(s._item, t._item)) s.Goto(t.pos, back: false, _timeMove, () => _doubleSuperImpact(s, t));
        else _domove(s, t);
    }

    private static void _domove(Case s, Case t)
    {
        // The values are already swapped, but each square keeps its own piece element. So each
        // element jumps to the other square, takes its new picture and slides home, which looks
        // like an exchange. Both slides last equally long, so one callback is enough to ask for
        // the match test.
        s.RectPiece.Position = t._getpos;
        t.RectPiece.Position = s._getpos;
        s.UpdateSprite();
        t.UpdateSprite();
        s.Goto(s.pos, back: false, _timeMove, static () => ControllerM3._havetocheckExplosions = true);
        t.Goto(t.pos, back: false, _timeMove);
    }

    private static void _doMegaCombo(Case s, Case t, MegaCombo combo, int couleur)
    {
        // Taken now because the choice is cleared before the slide ends.
        var middle = _getposmiddle;
        s.Goto(middle, back: false, _timeMove, () => DestroyMesDeuxCases(s, t));
        t.Goto(middle, back: false, _timeMove);
        if (combo == MegaCombo.WithMega) _doMegaDouble(t.pos);
        else if (combo == MegaCombo.WithSuper) _doMegaSuper(middle, couleur);
        else _doMegaNormal(middle, couleur);
    }
}
