namespace Pellomar.Game.Match3;

public enum PieceType { None, Normal, Row, Column, Mega }

/// <summary>What a cell holds.</summary>
public sealed class ModelItemM3
{
    public const int Empty = 0, DefaultSquare = 1, Block = 6;

    public ModelItemM3() { }

    /// <summary>For a trial grid: a dead cell's copy is alive.</summary>
    public ModelItemM3(ModelItemM3 other)
    {
        CopyPiece(other);
        case_type = other.case_type;
    }

    /// <summary>The item neither moves nor matches.</summary>
    public bool isDead { get; set; }

    public PieceType item_type { get; set; }

    /// <summary>From 1 to 4, or <see cref="Empty"/>.</summary>
    public int item_color { get; set; }

    public int case_type { get; set; } = DefaultSquare;

    public bool HasColor => item_color != Empty;

    public bool IsNormal => item_type == PieceType.Normal;

    public bool IsSuper => item_type is PieceType.Row or PieceType.Column;

    public bool IsMega => item_type == PieceType.Mega;

    public bool IsSuperOrMega => IsSuper || IsMega;

    public bool isBloc => case_type == Block;

    public bool Movable => !isDead && case_type is not (0 or 3 or 4 or Block) && HasColor;

    /// <summary>Its digits are colour, type and kind of cell.</summary>
    public int Code => case_type + 10 * (int)item_type + 100 * item_color;

    public bool IsCompatible(ModelItemM3 other) => !isDead && !other.isDead && IsCompatibleForTransform(other);

    public bool IsCompatibleForTransform(ModelItemM3 other) => !isBloc && !other.isBloc && item_color == other.item_color;

    public bool _notsameColorOrABloc(IEnumerable<ModelItemM3> others) => isBloc || !others.All(IsCompatibleForTransform);

    public bool _notMegas(IEnumerable<ModelItemM3> others) => !IsMega && !others.Any(other => other.IsMega);

    /// <summary>Takes the other's piece; the cell stays what it is.</summary>
    public void CopyPiece(ModelItemM3 other)
    {
        item_type = other.item_type;
        item_color = other.item_color;
    }

    public void SwapWith(ModelItemM3 other)
    {
        (item_type, other.item_type) = (other.item_type, item_type);
        (item_color, other.item_color) = (other.item_color, item_color);
    }

    public override string ToString() => $"{case_type} {(int)item_type} {item_color}";
}
