namespace Pellomar.Game.Params;

/// <summary>How often the bot takes its best, second, third and fourth idea, in percent.</summary>
public sealed class ParamInteligenceIA(JsonMap? data)
{
    public int Choix1 { get; } = data.GetInt("pourcentage_choix_1");
    public int Choix2 { get; } = data.GetInt("pourcentage_choix_2");
    public int Choix3 { get; } = data.GetInt("pourcentage_choix_3");
    public int Choix4 { get; } = data.GetInt("pourcentage_choix_4");
}

/// <summary>How long the bot thinks.</summary>
public sealed class ParamVivaciteIA(JsonMap? data)
{
    public int Min { get; } = data.GetInt("temps_min");
    public int Max { get; } = data.GetInt("temps_max");
}

/// <summary>How the bot taunts.</summary>
public sealed class MoquerieIA(JsonMap? data)
{
    public MoquerieIAEmoji perte { get; } = new(data.GetDictionary("perte"));
    public MoquerieIAEmoji gain { get; } = new(data.GetDictionary("gain"));
    public MoquerieIAPourcentageProfil pourcentage_profil { get; } = new(data.GetDictionary("pourcentage_profil"));
}

/// <summary>The weight of each emote, in the order of their numbers.</summary>
public sealed class MoquerieIAEmoji(JsonMap? data)
{
    public int pleur { get; set; } = data.GetInt("pleur");
    public int coeur { get; set; } = data.GetInt("coeur");
    public int rire { get; set; } = data.GetInt("rire");
    public int colere { get; set; } = data.GetInt("colere");
    public int serpentin { get; set; } = data.GetInt("serpentin");
    public int pouce { get; set; } = data.GetInt("pouce");
    public int pompom { get; set; } = data.GetInt("pompom");
    public int langue { get; set; } = data.GetInt("langue");
    public int dormir { get; set; } = data.GetInt("dormir");
    public int drapeau_blanc { get; set; } = data.GetInt("drapeau_blanc");
    public int victoire { get; set; } = data.GetInt("victoire");
    public int sifle { get; set; } = data.GetInt("sifle");
}

/// <summary>The chances that the bot answers an event with a taunt, in percent.</summary>
public sealed class MoquerieIAPourcentageProfil(JsonMap? data)
{
    public float perte_unite { get; private set; } = data.GetInt("perte_unite");
    public float perte_tour { get; private set; } = data.GetInt("perte_tour");
    public float gain_unite { get; private set; } = data.GetInt("gain_unite");
    public float gain_tour { get; private set; } = data.GetInt("gain_tour");

    /// <summary>How many taunts follow a lost match.</summary>
    public int defaite { get; } = data.GetInt("defaite");

    /// <summary>How many taunts follow a won match.</summary>
    public int victoire { get; } = data.GetInt("victoire");

    /// <summary>How often the bot answers a taunt, in percent; worked out from the four chances.</summary>
    public float TauxReponse { get; set; }

    /// <summary>The more the player taunts, the more the bot answers.</summary>
    public void Amplify(float value)
    {
        perte_unite *= value;
        perte_tour *= value;
        gain_unite *= value;
        gain_tour *= value;
        UpdateTauxReponse();
    }

    /// <summary>Works out <see cref="TauxReponse"/> from the four chances.</summary>
    public void UpdateTauxReponse() => TauxReponse = 0.3f * (perte_tour + gain_tour + gain_unite + perte_unite);
}
