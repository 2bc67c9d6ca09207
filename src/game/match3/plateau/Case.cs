using Pellomar.Game.Home;

namespace Pellomar.Game.Match3;

/// <summary>
/// A square of the board, and the piece that it shows. Pieces never change cells: their values do. The square stays where it is and takes
/// the pointer, so that a piece which slides under a held finger is not chosen.
/// </summary>
public sealed class Case : Component<Element>
{
    private const float cote = M3View._taillePiece;

    private readonly Image _childGlowgo = Cadres.Halo(cote * 1.6f);
    private readonly Image ImagePiece = new Image { TakesInput = false }.FillParent();
    private Motion? mouvement;
    private bool presseeIci;

    public Case(Coord pos)
    {
        Cellule = new(pos, new());
        _childGlowgo.Add(new GlowFX());
        RectPiece = new Element("piece") { Pivot = Align.TopLeft, Size = new(cote), Position = _getpos }.Avec(_childGlowgo, ImagePiece);
        Chute = RectPiece.With(new Chutes(this));
        new Element($"case {pos.X} {pos.Y}") { Pivot = Align.TopLeft, Size = new(cote), Position = _getpos }.Add(this);
        _setcolor_type_alpha1(ModelM3.CouleurAuHasard, TypePiece.Normale);
    }

    /// <summary>A press is under way, on any cell.</summary>
    public static bool Gliss { get; internal set; }

    public Cellule Cellule { get; }

    public Element RectPiece { get; }

    public Chutes Chute { get; }

    /// <summary>The holes from it down to the bottom, counted before each fall.</summary>
    public int _nbchute { get; set; }

    public ModelItemM3 _item => Cellule._item;

    public Coord pos => Cellule.pos;

    /// <summary>Where its piece rests.</summary>
    public Vector2 _getpos => _getposcase(pos);

    public bool EnMouvement => mouvement is { IsDone: false } || Chute.EnCours;

    private bool Jouable => _item.HasColor && !_item.isBloc;

    public static Vector2 _getposcase(Vector2 place) => place * new Vector2(cote, -cote);

    public void UpdateSprite()
    {
        RectPiece.Look.Alpha = _item.HasColor ? 1 : 0;
        if (!_item.HasColor) return;

        ImagePiece.Source = RecuperationSpritePiece.RecuperationSpritePieces(_item.item_color, _item.item_type);
        _childGlowgo.Active = _item.IsSuperOrMega;
        _childGlowgo.Tint = RecuperationSpritePiece.Jus(_item.item_color);
    }

    public void _setcolor_type_alpha1(int couleur, TypePiece type)
    {
        _item.item_color = couleur;
        _item.item_type = type;
        UpdateSprite();
    }

    public void _die()
    {
        Cellule.Vider();
        UpdateSprite();
    }

    public void RepositionneCase() => RectPiece.Position = _getpos;

    /// <param name="place">In cells, halves too.</param>
    /// <param name="back">Then home again, in as much time.</param>
    public void Goto(Vector2 place, bool back, float duree, Action? after = null)
    {
        var trajet = new Sequence(RectPiece).Add(RectPiece.MoveTo(_getposcase(place), duree, Ease.OutQuad));
        if (back) trajet.Add(RectPiece.MoveTo(_getpos, duree, Ease.OutQuad));
        mouvement = trajet.Start();
        if (after is not null) trajet.Then(after);
    }

    /// <param name="dontdoeffect">A special piece goes like a normal one.</param>
    public void ExploseCase(bool dontdoeffect)
    {
        if (dontdoeffect) _item.item_type = TypePiece.Normale;
        if (_item.item_color == 1) Owner.Add(StackPoint.Creer());
        M3View._getparentcases.Add(ExploScale.Creer(_item.item_color, RectPiece.Position));
        if (_item.IsSuper) M3View._explosuperAtPos(pos, ligne: _item.item_type == TypePiece.Ligne);
        if (_item.IsMega) M3View.DoMegaRandom(pos);

        // The piece may still be on its way in a swap: moving on, it would undo what follows.
        mouvement?.Kill();
        Cellule.Transformer();
        RepositionneCase();
        UpdateSprite();
    }

    public void FaitPopMiniMegaSurmoi()
    {
        const float vie = 0.8f;
        var etincelle = Icones.Creer("effets/etincelle", cote).CentreSur(Align.Center, 0, -5);
        Owner.Add(etincelle);
        etincelle.RotateTo(180, vie);
        etincelle.ScaleTo(0, vie, Ease.InBack).Then(etincelle.Destroy);
    }

    protected override void OnUpdate() => Cellule._timertoExplo -= Time.Delta;

    protected override void OnPointerDown()
    {
        if (!Jouable) return;

        Gliss = presseeIci = true;
        ControllerM3.GestionClikGlisse(this);
    }

    protected override void OnPointerEnter()
    {
        if (Jouable && Gliss && !presseeIci) ControllerM3.GestionClikGlisse(this);
    }

    protected override void OnPointerUp() => Gliss = presseeIci = false;
}
