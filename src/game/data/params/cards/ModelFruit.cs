using Pellomar.Game.Models;

namespace Pellomar.Game.Params;

/// <summary>
/// A fighter's stats at its card's level, in the battlefield's units. Each fighter owns a copy; the power is shared by all copies.
/// </summary>
public sealed class ModelFruit
{
    public ParamPouvoir? pouvoir { get; set; }
    public T Power<T>() where T : ParamPouvoir => pouvoir as T ?? throw new InvalidOperationException($"'{nom}' has no {typeof(T).Name}.");

    /// <summary>-1 for towers.</summary>
    public int num { get; set; }
    public TypeCarte type { get; set; }
    public int cout_nectar { get; set; }
    public ParamsJeu.EtageFruit Etage { get; set; }
    public float vitesse { get; set; }
    public int vie { get; set; }
    public int vielvl1 { get; set; }

    /// <summary>Set when the fighter enters the field.</summary>
    public int Vie_Initiale_fruit { get; set; }
    public int Level { get; set; }
    public ParamsJeu.AttaqueType attaque_type { get; set; }

    /// <summary>Below 0 for those who heal.</summary>
    public int attaque_degat { get; set; }

    /// <summary>Seconds between two hits.</summary>
    public float attaque_fequence { get; set; }
    public float attaque_distance { get; set; }

    /// <summary>The radius of a hit, in hundredths of the unit of <see cref="attaque_distance"/>.</summary>
    public float attaque_zone { get; set; }

    /// <summary>How many more come with the first.</summary>
    public int quantite_spawn { get; set; }
    public float temps_spawn { get; set; }
    public int ID_Temporaire { get; set; }
    public int arene_min { get; set; }
    public float bonusIA { get; set; }

    public string nom => ModelTexte.GetTexte(ModelTexte.NOMS_FRUITS[num]);

    /// <summary>The name it has when another fighter or a power calls it.</summary>
    public string nomInvoc => ModelTexte.GetTexte(ModelTexte.NOMS_FRUITS_INVOQUE[num]);

    public string description => ModelTexte.GetTexte(ModelTexte.DESCRIPTIONS_FRUITS[num]);

    public bool CanAerien => attaque_type is ParamsJeu.AttaqueType.CIEL or ParamsJeu.AttaqueType.LES2;

    public ModelFruit _clone() => (ModelFruit)MemberwiseClone();

    public override string ToString() => $"[ ModelFruit: {num},{Level} ]";
}
