/*
 * Owns the board's grids and runs its turn loop. OnUpdate reads flags in ControllerM3: a test that
 * finds matches asks for explosions, the last explosion starts a short pause, the pause asks for
 * the fall, and the fall asks for a new test. A test that finds nothing ends the sequence through
 * ControllerM3, which reports the codes and has the view look for a hint. Static members reach the
 * board through Instance, so they throw before OnCreate and after OnDestroy.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Session;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;

namespace Pellomar.Game.Match3;

/// <summary>The board and its turn loop: test, explode, fall, and again until a test finds nothing.</summary>
public sealed partial class M3View : AbsView
{
    public const int _taillePiece = 70;

    private const float pauseBeforeFall = 0.2f;

    private static readonly Vector2 offScreen = new(-15000, 15000);

    private readonly Element _parentDalles = new("tiles"), _parentCase = new("pieces"), touchAreas = new("cells"), _parentFX = new("effects");
    private readonly Image _selecteur = RecuperationSpritePiece.Square("match3/selector", _taillePiece + 12, offScreen);
    /// <summary>
    /// Empty rather than null, so that loops over the board find nothing before InstanciationM3.
    /// </summary>
    private Case[,] squares = new Case[0, 0];
    private Cell[,] cells = new Cell[0, 0];
    private ModelItemM3[,] trialGrid = new ModelItemM3[0, 0];
    /// <summary>
    /// Covers the pause between the last explosion and the fall, when the test, explosion and fall
    /// flags may all be down.
    /// </summary>
    private bool isPaused;

    /// <summary>Its element is the frame, in the pixels of the pieces; it is empty until <see cref="InstanciationM3"/>.</summary>
    public M3View()
    {
        const float edge = 8;
        var corner = new Element("corner").At(Align.TopLeft, edge, -edge)
            .With(_parentDalles, _parentCase, touchAreas, _selecteur, CaseLoad1, CaseLoad2, TimerCaseMovill, _parentFX);
        // Five cells of 70 and two edges of 8 make 366 pixels each way.
        var frame = Arrange.Zone(ControllerM3.nbColonnes * _taillePiece + 2 * edge, ControllerM3.nbLignes * _taillePiece + 2 * edge);
        frame.Add(new Mask());
        frame.With(corner).Add(this);
        _retireTimerCase();
    }

    public static M3View? Instance { get; private set; }

    public static Case[,] Casesgo => LiveInstance.squares;

    public static Cell[,] Cells => LiveInstance.cells;

    /// <summary>The trial grid: copies of the cells' items.</summary>
    public static ModelItemM3[,] _cloneItems => LiveInstance.trialGrid;

    public static Element _getparentcases => LiveInstance._parentCase;

    public static Element _getparentFX => LiveInstance._parentFX;

    /// <summary>Nothing explodes or falls, and nothing is about to.</summary>
    public bool IsIdle => !isPaused && Mega.NBMegas == 0 && !ControllerM3._moveEnCour
        && !ControllerM3._havetocheckExplosions && !ControllerM3._havetoMakeExplosions && !ControllerM3._havetocheckChute;

    private static M3View LiveInstance => Instance ?? throw new InvalidOperationException("There is no board: put an M3View on the stage first.");

    /// <summary>Deals random colours. Runs that they make stay until the first swap.</summary>
    public void InstanciationM3(int colonnes, int lignes)
    {
        foreach (var parent in (Element[])[_parentDalles, _parentCase, touchAreas]) parent.Clear();
        // It names places on the former board; a hint timer still pending finds null and stops.
        proposition = null;
        squares = Grids.Create(colonnes, lignes, place => new Case(place));
        // A second grid over the same Cell objects: what a blast marks in Cells is seen through
        // squares too.
        cells = squares.Convert(cell => cell.Cell);
        foreach (var cell in squares)
        {
            _parentCase.Add(cell.RectPiece);
            touchAreas.Add(cell.Owner);
        }

        RecuperationSpritePiece.LayTiles(_parentDalles, colonnes, lignes, _taillePiece);
    }

    public override void StartView() => MultiplayerEventsManager.SendStartPartie();

    /// <summary>
    /// The selector is 12 larger than a piece, so half of that on each side centres it.
    /// </summary>
    public void _setSelecteur(Coord place) => _selecteur.Position = Case._getposcase(place) + new Vector2(-6, 6);

    public void _unselect() => _selecteur.Position = offScreen;

    public void AfficheTableau()
    {
        foreach (var cell in squares.All().OrderBy(cell => cell.pos.Y))
            Log.Write($" Case -> i: {cell.pos.X} _j {cell.pos.Y} color : {cell._item.item_color} type : {(int)cell._item.item_type}");
    }

    protected override void OnCreate()
    {
        Instance = this;
        GameController.OnViewAwake(this);
    }

    protected override void OnUpdate()
    {
        // The order lets a match found by the test start exploding in the same frame. The fall
        // waits until the last mega effect is gone.
        if (ControllerM3._havetocheckExplosions) _checkExplosions();
        if (ControllerM3._havetoMakeExplosions) _doexplosions();
        if (ControllerM3._havetocheckChute && Mega.NBMegas == 0) _chutePieces();
    }

    protected override void OnDestroy()
    {
        // A newer view may have taken over already, and must stay registered.
        if (Instance == this) Instance = null;
    }

    private void _cloneCases() => trialGrid = squares.Convert(cell => new ModelItemM3(cell._item));

    private void _checkExplosions()
    {
        // The flag stays up, so the test is tried again each frame until the last piece has
        // landed.
        if (squares.All().Any(cell => cell.Fall._falling)) return;

        ControllerM3._havetocheckExplosions = false;
        // Keeps a request that is already up: a double blast raises both flags, and a test without
        // matches must neither cancel it nor end the sequence.
        ControllerM3._havetoMakeExplosions |= TestsCases._doTestsCombos(cells, ControllerM3.LastSwap);
        if (!ControllerM3._havetoMakeExplosions) ControllerM3.FinDeSequence();
    }

    private void _doexplosions()
    {
        // Case counts each timer down, and a marked cell explodes once its timer is below zero.
        // Explosions can mark further cells, so this branch repeats until a frame finds none
        // marked.
        if (cells.All().Any(cell => cell._gonnaboom))
        {
            foreach (var cell in squares)
                if (cell.Cell is { _gonnaboom: true, _timertoExplo: < 0 }) cell.ExploseCase(asNormal: false);
            return;
        }

        TestsCases._reinitCantChange(cells);
        // Lowered before the timer is set, or each frame of the pause would ask for another fall.
        ControllerM3._havetoMakeExplosions = false;
        isPaused = true;
        SetTimeout.Add(RequestFall, pauseBeforeFall);
    }

    private void RequestFall()
    {
        isPaused = false;
        ControllerM3._havetocheckChute = true;
    }

    private void _chutePieces()
    {
        // Counting comes first, because the fall moves each piece by its count: with two holes
        // below it, a piece in row 1 lands in row 3.
        ChutePieces();
        _gestionchutes();
        TestsCases._reinitCantChange(cells);
        ControllerM3._havetocheckChute = false;
        ControllerM3._havetocheckExplosions = true;
        // The next test concerns fallen pieces, so the player's swap must no longer count.
        ControllerM3._eraseSens();
    }
}
