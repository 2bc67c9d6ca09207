namespace Pellomar.Game.Params;

/// <summary>How often the bot takes its best, second, third and fourth idea, in percent.</summary>
public sealed class ParamInteligenceIA(JsonMap? datas)
{
    public int Choix1 { get; } = datas.GetInt("pourcentage_choix_1");
    public int Choix2 { get; } = datas.GetInt("pourcentage_choix_2");
    public int Choix3 { get; } = datas.GetInt("pourcentage_choix_3");
    public int Choix4 { get; } = datas.GetInt("pourcentage_choix_4");
}

/// <summary>How long the bot thinks.</summary>
public sealed class ParamVivaciteIA(JsonMap? datas)
{
    public int Min { get; } = datas.GetInt("temps_min");
    public int Max { get; } = datas.GetInt("temps_max");
}

/// <summary>How the bot taunts.</summary>
public sealed class MoquerieIA(JsonMap? datas)
{
    public MoquerieIAEmoji perte { get; } = new(datas.GetDictionary("perte"));
    public MoquerieIAEmoji gain { get; } = new(datas.GetDictionary("gain"));
    public MoquerieIAPourcentageProfil pourcentage_profil { get; } = new(datas.GetDictionary("pourcentage_profil"));
}

/// <summary>The weight of each emote, in the order of their numbers.</summary>
public sealed class MoquerieIAEmoji(JsonMap? datas)
{
    public int pleur { get; set; } = datas.GetInt("pleur");
    public int coeur { get; set; } = datas.GetInt("coeur");
    public int rire { get; set; } = datas.GetInt("rire");
    public int colere { get; set; } = datas.GetInt("colere");
    public int serpentin { get; set; } = datas.GetInt("serpentin");
    public int pouce { get; set; } = datas.GetInt("pouce");
    public int pompom { get; set; } = datas.GetInt("pompom");
    public int langue { get; set; } = datas.GetInt("langue");
    public int dormir { get; set; } = datas.GetInt("dormir");
    public int drapeau_blanc { get; set; } = datas.GetInt("drapeau_blanc");
    public int victoire { get; set; } = datas.GetInt("victoire");
    public int sifle { get; set; } = datas.GetInt("sifle");
}

/// <summary>The chances that the bot answers an event with a taunt, in percent.</summary>
public sealed class MoquerieIAPourcentageProfil(JsonMap? datas)
{
    public float perte_unite { get; private set; } = datas.GetInt("perte_unite");
    public float perte_tour { get; private set; } = datas.GetInt("perte_tour");
    public float gain_unite { get; private set; } = datas.GetInt("gain_unite");
    public float gain_tour { get; private set; } = datas.GetInt("gain_tour");

    /// <summary>How many taunts follow a lost match.</summary>
    public int defaite { get; } = datas.GetInt("defaite");

    /// <summary>How many taunts follow a won match.</summary>
    public int victoire { get; } = datas.GetInt("victoire");

    /// <summary>Set by the bot from the four chances.</summary>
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

    /// <summary>How often the bot answers a taunt, from what it is touched by.</summary>
    public void UpdateTauxReponse() => TauxReponse = 0.3f * (perte_tour + gain_tour + gain_unite + perte_unite);
}
