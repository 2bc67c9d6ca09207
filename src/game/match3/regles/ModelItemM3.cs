namespace Pellomar.Game.Match3;

public enum TypePiece { Aucune, Normale, Ligne, Colonne, Mega }

/// <summary>What a cell holds.</summary>
public sealed class ModelItemM3
{
    public const int Vide = 0, CaseParDefaut = 1, Bloc = 6;

    public ModelItemM3() { }

    /// <summary>For a trial grid: a dead cell's copy is alive.</summary>
    public ModelItemM3(ModelItemM3 autre)
    {
        Prendre(autre);
        case_type = autre.case_type;
    }

    /// <summary>The item neither moves nor matches.</summary>
    public bool isDead { get; set; }

    public TypePiece item_type { get; set; }

    /// <summary>From 1 to 4, or <see cref="Vide"/>.</summary>
    public int item_color { get; set; }

    public int case_type { get; set; } = CaseParDefaut;

    public bool HasColor => item_color != Vide;

    public bool IsNormal => item_type == TypePiece.Normale;

    public bool IsSuper => item_type is TypePiece.Ligne or TypePiece.Colonne;

    public bool IsMega => item_type == TypePiece.Mega;

    public bool IsSuperOrMega => IsSuper || IsMega;

    public bool isBloc => case_type == Bloc;

    public bool Movable => !isDead && case_type is not (0 or 3 or 4 or Bloc) && HasColor;

    /// <summary>Its digits are colour, type and kind of cell.</summary>
    public int Code => case_type + 10 * (int)item_type + 100 * item_color;

    public bool IsCompatible(ModelItemM3 autre) => !isDead && !autre.isDead && IsCompatibleForTransform(autre);

    public bool IsCompatibleForTransform(ModelItemM3 autre) => !isBloc && !autre.isBloc && item_color == autre.item_color;

    public bool _notsameColorOrABloc(IEnumerable<ModelItemM3> autres) => isBloc || !autres.All(IsCompatibleForTransform);

    public bool _notMegas(IEnumerable<ModelItemM3> autres) => !IsMega && !autres.Any(autre => autre.IsMega);

    /// <summary>Takes the other's piece; the cell stays what it is.</summary>
    public void Prendre(ModelItemM3 autre)
    {
        item_type = autre.item_type;
        item_color = autre.item_color;
    }

    public void Echanger(ModelItemM3 autre)
    {
        (item_type, autre.item_type) = (autre.item_type, item_type);
        (item_color, autre.item_color) = (autre.item_color, item_color);
    }

    public override string ToString() => $"{case_type} {(int)item_type} {item_color}";
}
