/*
 * Drives the match-3 board frame by frame: OnUpdate reads three flags in ControllerM3 and runs the
 * step whose flag is up. A test marks the matching cells, the marked cells explode as their timers
 * run out, a short pause follows, then the pieces fall and a new test is asked for. A test that
 * finds nothing ends the sequence through FinDeSequence. The grids are filled by InstanciationM3,
 * and the static members reach the board through Instance, which OnCreate sets and OnDestroy
 * clears.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;

namespace Pellomar.Game.Match3;

/// <summary>The board and its turn loop: test, explode, fall, and again until a test finds nothing.</summary>
public sealed partial class M3View : AbsView
{
    public const int _taillePiece = 70;

    private const float pauseAvantLaChute = 0.2f;

    private static readonly Vector2 horsEcran = new(-15000, 15000);

    private readonly Element _parentDalles = new("dalles"), _parentCase = new("pieces"), touches = new("cases"), _parentFX = new("effets");
    private readonly Image _selecteur = RecuperationSpritePiece.Carre("match3/selecteur", _taillePiece + 12, horsEcran);
    private Case[,] cases = new Case[0, 0];
    private Cellule[,] cellules = new Cellule[0, 0];
    private ModelItemM3[,] essai = new ModelItemM3[0, 0];
    /// <summary>
    /// Covers the gap between the last explosion and the request to fall, when none of the three
    /// step flags is up; without it Calme could be true during the pause.
    /// </summary>
    private bool enPause;

    /// <summary>Its element is the frame, in the pixels of the pieces; it is empty until <see cref="InstanciationM3"/>.</summary>
    public M3View()
    {
        const float bord = 8;
        var coin = new Element("coin").A(Align.TopLeft, bord, -bord)
            .Avec(_parentDalles, _parentCase, touches, _selecteur, CaseLoad1, CaseLoad2, TimerCaseMovill, _parentFX);
        var cadre = Disposition.Zone(ControllerM3.nbColonnes * _taillePiece + 2 * bord, ControllerM3.nbLignes * _taillePiece + 2 * bord);
        cadre.Add(new Mask());
        cadre.Avec(coin).Add(this);
        _retireTimerCase();
    }

    public static M3View? Instance { get; private set; }

    public static Case[,] Casesgo => Vivante.cases;

    public static Cellule[,] Cellules => Vivante.cellules;

    /// <summary>The trial grid: copies of the cells' items.</summary>
    public static ModelItemM3[,] _cloneItems => Vivante.essai;

    public static Element _getparentcases => Vivante._parentCase;

    public static Element _getparentFX => Vivante._parentFX;

    /// <summary>Nothing explodes or falls, and nothing is about to.</summary>
    public bool Calme => !enPause && Mega.NBMegas == 0 && !ControllerM3._moveEnCour
        && !ControllerM3._havetocheckExplosions && !ControllerM3._havetoMakeExplosions && !ControllerM3._havetocheckChute;

    private static M3View Vivante => Instance ?? throw new InvalidOperationException("There is no board: put an M3View on the stage first.");

    /// <summary>Deals random colours. Runs that they make stay until the first swap.</summary>
    public void InstanciationM3(int colonnes, int lignes)
    {
        foreach (var parent in (Element[])[_parentDalles, _parentCase, touches]) parent.Vider();
        proposition = null;
        cases = Grilles.Creer(colonnes, lignes, place => new Case(place));
        // The same board seen as cells: the marks that TestsCases sets through this grid are the
        // ones that _doexplosions reads back from each Case.
        cellules = cases.Convertir(une => une.Cellule);
        foreach (var une in cases)
        {
            _parentCase.Add(une.RectPiece);
            touches.Add(une.Owner);
        }

        RecuperationSpritePiece.Daller(_parentDalles, colonnes, lignes, _taillePiece);
    }

    public override void StartView() => MultiplayerEventsManager.SendStartPartie();

    /// <summary>
    /// The selector is 12 pixels larger than a piece, so 6 to the left and 6 up centre it on the
    /// cell.
    /// </summary>
    public void _setSelecteur(Coord place) => _selecteur.Position = Case._getposcase(place) + new Vector2(-6, 6);

    public void _unselect() => _selecteur.Position = horsEcran;

    public void AfficheTableau()
    {
        foreach (var une in cases.Toutes().OrderBy(une => une.pos.Y))
            Log.Write($" Case -> i: {une.pos.X} _j {une.pos.Y} color : {une._item.item_color} type : {(int)une._item.item_type}");
    }

    protected override void OnCreate()
    {
        // Set before the controller is told, so that code it runs can already use the static
        // members.
        Instance = this;
        GameController.OnViewAwake(this);
    }

    protected override void OnUpdate()
    {
        // A test that finds matches lets the explosions start in this same frame; a fall asks for
        // a test that runs in the next frame at the earliest.
        if (ControllerM3._havetocheckExplosions) _checkExplosions();
        if (ControllerM3._havetoMakeExplosions) _doexplosions();
        if (ControllerM3._havetocheckChute && Mega.NBMegas == 0) _chutePieces();
    }

    protected override void OnDestroy()
    {
        // A newer board may already have taken Instance, and the end of the old one must not clear
        // it.
        if (Instance == this) Instance = null;
    }

    private void _cloneCases() => essai = cases.Convertir(une => new ModelItemM3(une._item));

    private void _checkExplosions()
    {
        // The flag stays up, so the test is tried again each frame until no piece is falling.
        if (cases.Toutes().Any(une => une.Chute._falling)) return;

        ControllerM3._havetocheckExplosions = false;
        ControllerM3._havetoMakeExplosions |= TestsCases._doTestsCombos(cellules, ControllerM3.DernierEchange);
        if (!ControllerM3._havetoMakeExplosions) ControllerM3.FinDeSequence();
    }

    private void _doexplosions()
    {
        // While a marked cell remains, the flag stays up and each frame sets off just those whose
        // timer is below zero, so blasts with longer delays come later.
        if (cellules.Toutes().Any(une => une._gonnaboom))
        {
            foreach (var une in cases)
                if (une.Cellule is { _gonnaboom: true, _timertoExplo: < 0 }) une.ExploseCase(dontdoeffect: false);
            return;
        }

        TestsCases._reinitCantChange(cellules);
        ControllerM3._havetoMakeExplosions = false;
        enPause = true;
        SetTimeout.Add(DemanderLaChute, pauseAvantLaChute);
    }

    private void DemanderLaChute()
    {
        enPause = false;
        ControllerM3._havetocheckChute = true;
    }

    private void _chutePieces()
    {
        ChutePieces();
        _gestionchutes();
        TestsCases._reinitCantChange(cellules);
        ControllerM3._havetocheckChute = false;
        ControllerM3._havetocheckExplosions = true;
        ControllerM3._eraseSens();
    }
}
