using Pellomar.Game.Home;

namespace Pellomar.Game.Match3;

/// <summary>
/// A square of the board, and the piece that it shows. Pieces never change cells: their values do. The square stays where it is and takes
/// the pointer, so that a piece which slides under a held finger is not chosen.
/// </summary>
public sealed class Case : Component<Element>
{
    private const float side = M3View._taillePiece;

    private readonly Image _childGlowgo = Frames.Halo(side * 1.6f);
    private readonly Image ImagePiece = new Image { TakesInput = false }.FillParent();
    private Motion? motion;
    private bool isPressedHere;

    public Case(Coord pos)
    {
        Cell = new(pos, new());
        _childGlowgo.Add(new GlowFX());
        RectPiece = new Element("piece") { Pivot = Align.TopLeft, Size = new(side), Position = _getpos }.With(_childGlowgo, ImagePiece);
        Fall = RectPiece.Attach(new Chutes(this));
        new Element($"cell {pos.X} {pos.Y}") { Pivot = Align.TopLeft, Size = new(side), Position = _getpos }.Add(this);
        _setcolor_type_alpha1(ModelM3.RandomColor, PieceType.Normal);
    }

    /// <summary>A press is under way, on any cell.</summary>
    public static bool Gliss { get; internal set; }

    public Cell Cell { get; }

    public Element RectPiece { get; }

    public Chutes Fall { get; }

    /// <summary>The holes from it down to the bottom, counted before each fall.</summary>
    public int _nbchute { get; set; }

    public ModelItemM3 _item => Cell._item;

    public Coord pos => Cell.pos;

    /// <summary>Where its piece rests.</summary>
    public Vector2 _getpos => _getposcase(pos);

    public bool IsMoving => motion is { IsDone: false } || Fall.IsInProgress;

    private bool IsPlayable => _item.HasColor && !_item.isBloc;

    public static Vector2 _getposcase(Vector2 place) => place * new Vector2(side, -side);

    public void UpdateSprite()
    {
        RectPiece.Look.Alpha = _item.HasColor ? 1 : 0;
        if (!_item.HasColor) return;

        ImagePiece.Source = RecuperationSpritePiece.RecuperationSpritePieces(_item.item_color, _item.item_type);
        _childGlowgo.Active = _item.IsSuperOrMega;
        _childGlowgo.Tint = RecuperationSpritePiece.Tint(_item.item_color);
    }

    public void _setcolor_type_alpha1(int couleur, PieceType type)
    {
        _item.item_color = couleur;
        _item.item_type = type;
        UpdateSprite();
    }

    public void _die()
    {
        Cell.Clear();
        UpdateSprite();
    }

    public void RepositionneCase() => RectPiece.Position = _getpos;

    /// <param name="place">In cells, halves too.</param>
    /// <param name="back">The piece then returns to its own place, in as much time.</param>
    public void Goto(Vector2 place, bool back, float duree, Action? after = null)
    {
        var travel = new Sequence(RectPiece).Add(RectPiece.MoveTo(_getposcase(place), duree, Ease.OutQuad));
        if (back) travel.Add(RectPiece.MoveTo(_getpos, duree, Ease.OutQuad));
        motion = travel.Start();
        if (after is not null) travel.Then(after);
    }

    /// <param name="asNormal">A special piece explodes like a normal one, and sets nothing off.</param>
    public void ExploseCase(bool asNormal)
    {
        if (asNormal) _item.item_type = PieceType.Normal;
        if (_item.item_color == 1) Owner.Add(StackPoint.Create());
        M3View._getparentcases.Add(ExploScale.Create(_item.item_color, RectPiece.Position));
        if (_item.IsSuper) M3View._explosuperAtPos(pos, ligne: _item.item_type == PieceType.Row);
        if (_item.IsMega) M3View.DoMegaRandom(pos);

        // The piece may still be on its way in a swap: moving on, it would undo what follows.
        motion?.Kill();
        Cell.Transform();
        RepositionneCase();
        UpdateSprite();
    }

    public void FaitPopMiniMegaSurmoi()
    {
        const float life = 0.8f;
        var spark = Icons.Create("effects/spark", side).CenteredOn(Align.Center, 0, -5);
        Owner.Add(spark);
        spark.RotateTo(180, life);
        spark.ScaleTo(0, life, Ease.InBack).Then(spark.Destroy);
    }

    protected override void OnUpdate() => Cell._timertoExplo -= Time.Delta;

    protected override void OnPointerDown()
    {
        if (!IsPlayable) return;

        Gliss = isPressedHere = true;
        ControllerM3.GestionClikGlisse(this);
    }

    protected override void OnPointerEnter()
    {
        if (IsPlayable && Gliss && !isPressedHere) ControllerM3.GestionClikGlisse(this);
    }

    protected override void OnPointerUp() => Gliss = isPressedHere = false;
}
