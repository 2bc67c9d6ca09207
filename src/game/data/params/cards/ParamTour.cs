namespace Pellomar.Game.Params;

/// <summary>One of the three kinds of towers: 1 to 3. Each value grows by its own rate.</summary>
public sealed class ParamTour(JsonMap datas, int index)
{
    public int no_tour { get; } = datas.GetInt("no_tour", index);

    public ModelTour ToModelTour(int niv)
    {
        var values = new GrowingValues(datas, index, niv);
        return new(
            pourcif_map: values.Number("pourcif_map"),
            vitesse: values.Number("vitesse") * ParamFruit.getratio,
            pv: values.Number("pv"),
            degat_zone: values.Number("degat_zone") * ParamFruit.getratio * 100,
            degat_mort: values.Number("degat_mort"),
            portee: values.Number("portee") * ParamFruit.getratio,
            degat: values.Number("degat"),
            frequence: values.Number("frequence") / 10f,
            frequenceSoin: values.Number("guerison_frequence") / 10f,
            QuantiteSoin: values.Number("guerison_pv"));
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
