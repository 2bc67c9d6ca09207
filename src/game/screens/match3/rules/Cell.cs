namespace Pellomar.Game.Match3;

/// <summary>A cell as the rules see it: its piece, and the marks that tell when it explodes and what it becomes.</summary>
public sealed class Cell(Coord place, ModelItemM3 item)
{
    public const float _timeexplonormal = 0.1f, _timeexploSuper = 0.13f, _timeexploMega = 0.17f;

    public Coord pos => place;

    public ModelItemM3 _item => item;

    public bool _explonormal { get; set; }

    public bool _explotosuper { get; set; }

    public bool _explotomega { get; set; }

    public float _timertoExplo { get; set; }

    /// <summary>The piece would become a row piece, not a column piece. This outlives the mark.</summary>
    public bool direction { get; set; }

    /// <summary>The piece may not become a mega piece.</summary>
    public bool _cantchangeAtAll { get; set; }

    public bool _gonnaboom => _explonormal || _explotosuper || _explotomega;

    public void _setExploNormal(float delay)
    {
        if (_explotosuper || _explotomega) return;

        _explonormal = true;
        _timertoExplo = delay;
    }

    public void _setexploDisableAll(float delay)
    {
        _cantchangeAtAll = true;
        _setExploNormal(delay);
    }

    public void _setExploSuper(float delay, bool row)
    {
        _explotosuper = true;
        _timertoExplo = delay;
        direction = row;
    }

    public void _setExploMega(float delay)
    {
        _explotomega = true;
        _timertoExplo = delay;
    }

    public void _tosuperifchosen_otherwisenormal(Swap swap)
    {
        if (swap.Touches(pos)) _setExploSuper(_timeexploSuper, swap.Horizontal);
        else _setExploNormal(_timeexplonormal);
    }

    public void _tomegaifchosen_otherwisenormal(Swap swap)
    {
        if (swap.Touches(pos)) _setExploMega(_timeexploMega);
        else _setexploDisableAll(_timeexplonormal);
    }

    /// <summary>Becomes what its marks say, or nothing, and forgets them.</summary>
    public void Transform()
    {
        if (_explotomega && !_cantchangeAtAll) item.item_type = PieceType.Mega;
        else if (_explotosuper) item.item_type = direction ? PieceType.Row : PieceType.Column;
        else Clear();

        _explonormal = _explotosuper = _explotomega = false;
    }

    public void Clear()
    {
        item.item_color = ModelItemM3.Empty;
        item.item_type = PieceType.Normal;
    }
}
