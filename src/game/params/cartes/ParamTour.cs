namespace Pellomar.Game.Params;

/// <summary>One of the three kinds of towers: 1 to 3. Each value grows by its own rate.</summary>
public sealed class ParamTour(JsonMap datas, int index)
{
    public int no_tour { get; } = datas.GetInt("no_tour", index);

    public ModelTour ToModelTour(int niv)
    {
        var lu = new Croissance(datas, index, niv);
        return new(
            pourcif_map: lu.Nombre("pourcif_map"),
            vitesse: lu.Nombre("vitesse") * ParamFruit.getratio,
            pv: lu.Nombre("pv"),
            degat_zone: lu.Nombre("degat_zone") * ParamFruit.getratio * 100,
            degat_mort: lu.Nombre("degat_mort"),
            portee: lu.Nombre("portee") * ParamFruit.getratio,
            degat: lu.Nombre("degat"),
            frequence: lu.Nombre("frequence") / 10f,
            frequenceSoin: lu.Nombre("guerison_frequence") / 10f,
            QuantiteSoin: lu.Nombre("guerison_pv"));
    }
}

/// <summary>A tower's stats at a level, in the battlefield's units.</summary>
/// <param name="pourcif_map">How far it may advance, in percent of the map.</param>
/// <param name="degat_mort">The damage of its fall.</param>
public readonly record struct ModelTour(
    int pourcif_map,
    float vitesse,
    int pv,
    float degat_zone,
    float degat_mort,
    float portee,
    int degat,
    float frequence,
    float frequenceSoin,
    int QuantiteSoin)
{
    /// <summary>Life restored each second.</summary>
    public int soinseconde => frequenceSoin > 0 ? (int)(1 / frequenceSoin * QuantiteSoin) : 0;
}
