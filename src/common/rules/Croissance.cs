using System.Runtime.CompilerServices;

namespace Pellomar.Common;

/// <summary>
/// Reads the numbers of a record as they are at a card level. "upgrade" holds a rate for each key that grows, in ten-thousandths:
/// 11000 is a tenth more at every level. Without a key, the name of the property that asks is the key.
/// </summary>
public sealed class Croissance(JsonMap datas, int index, int niveau = 0)
{
    public JsonMap Datas { get; } = datas;

    /// <summary>The place of the record in its list: its number when it names none.</summary>
    public int Index { get; } = index;

    /// <summary>0: the record as the server sent it.</summary>
    public int Niveau { get; } = niveau;

    private readonly JsonMap? taux = datas.GetDictionary("upgrade");

    /// <summary>Grown, then cut to a whole number.</summary>
    public int Nombre([CallerMemberName] string cle = "") => Taux(cle) is { } t ? (int)Calculer(Datas.GetInt(cle), t, Niveau) : Fixe(cle);

    /// <summary>From tenths of a second, without rounding.</summary>
    public float Secondes(string cle) => Taux(cle) is { } t ? Calculer(Datas.GetInt(cle) / 10f, t, Niveau) : Datas.GetInt(cle) / 10f;

    public int Fixe([CallerMemberName] string cle = "") => Datas.GetInt(cle);

    /// <summary>In single precision, like every machine of the game.</summary>
    public static float Calculer(float valeur, int taux, int niveau) => MathF.Pow(taux / 10000f, niveau - 1) * valeur;

    private int? Taux(string cle) => Niveau >= 2 && taux?.ContainsKey(cle) == true ? taux.GetInt(cle) : null;
}
