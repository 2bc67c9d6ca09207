using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>Replies of the mushroom island.</summary>
public static class FromServicesIAC
{
    /// <summary>Set by the island; without it no reply of the island is valid.</summary>
    public static Func<JsonMap, RetourServeur>? Lecteur { get; set; }

    public static RetourServeur PaseDatas(JsonMap jsonobject) => Lecteur?.Invoke(jsonobject) ?? RetourServeur.ACTION_NON_VALIDE;
}
