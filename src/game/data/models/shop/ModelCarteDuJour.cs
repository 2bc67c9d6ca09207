/*
 * Holds one card on sale, read from a server record or built directly by a card offer; only its
 * bought mark can change afterwards.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>Copies of a card, on sale for a day.</summary>
public sealed class ModelCarteDuJour
{
    /// <summary>Its place in the shop's list.</summary>
    public int num { get; init; }
    public int no_carte { get; init; }
    /// <summary>
    /// The cast checks nothing: a number without a matching TypeCarte is kept as it is.
    /// </summary>
    public TypeCarte type_carte { get; init; }
    public int prix { get; init; }
    public int quantite { get; init; }
    public bool achete { get; set; }
    public CustomEvent OnChange { get; } = new();

    public static ModelCarteDuJour FromDictionary(JsonMap datas, int num) => new()
    {
        num = num,
        no_carte = datas.GetInt("no_carte"),
        type_carte = (TypeCarte)datas.GetInt("type_carte"),
        prix = datas.GetInt("prix"),
        quantite = datas.GetInt("quantite"),
        achete = datas.GetBool("achete"),
    };
}
