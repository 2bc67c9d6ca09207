using Pellomar.Game.Models;

namespace Pellomar.Game.Params;

/// <summary>A player as matches, duels and histories show them; for the bot, also how it plays.</summary>
public sealed class ParamsPartieJoueur
{
    private const int botType = 2;

    // What the tutorial is played against.
    private static readonly int[] lessonFruits =
    [
        FruitNom.Raisinstrois, FruitNom.fraise, FruitNom.Raisinstrois, FruitNom.Raisinstrois, FruitNom.Raisinstrois,
        FruitNom.Cassiscinq, FruitNom.Raisinstrois, FruitNom.Raisinstrois,
    ];

    private static readonly int[] lessonMushrooms = [ChampiNom.rage, ChampiNom.boostnectar];

    private string? _nom;

    public ParamsPartieJoueur() { }

    // A bot's number is not a player's: it goes to another place.
    private ParamsPartieJoueur(JsonMap datas, string logoKey, bool isIA)
    {
        this.isIA = isIA;
        var number = datas.GetInt("no_joueur");
        (no_joueur, no_joueur_ia) = isIA ? (0, number) : (number, 0);
        nom_clan = datas.GetString("nom_club");
        no_clan = datas.GetInt("no_club");
        (logo_fond, logo_icone) = datas.GetLogo(logoKey);
        coupes = datas.GetInt("coupes");
        niveau = datas.GetInt("niveau");
        arene = datas.GetInt("arene");
        deck = DeckJoueur.FromDictionary(datas.GetDictionary("deck"));
    }

    /// <summary>0 for a bot in a match.</summary>
    public int no_joueur { get; set; }
    public int no_joueur_ia { get; init; }

    /// <summary>
    /// Never empty. The player at this device has the same name as on the home page: the record may hold one that the server made up for
    /// others to see.
    /// </summary>
    public string nom_joueur
    {
        get => !isIA && no_joueur == ModelJoueur.IDJoueur ? ModelJoueur.nom : string.IsNullOrEmpty(_nom) ? Texts.Opponent : _nom;
        set => _nom = value;
    }

    public string? nom_clan { get; set; }
    public int no_clan { get; set; }
    public int logo_fond { get; set; }
    public int logo_icone { get; set; }
    public int coupes { get; set; }
    public int niveau { get; set; }
    public int arene { get; set; }
    public DeckJoueur? deck { get; set; }
    public List<RenfortJoueur> renforts { get; init; } = [];

    public bool isIA { get; init; }
    public ParamInteligenceIA? intelligenceIA { get; init; }
    public ParamVivaciteIA? vivaciteIA { get; init; }
    public MoquerieIA? moqueriesIA { get; init; }
    public int rushIA { get; init; }
    public int contreAttaqueIA { get; init; }
    public int habileteIA { get; init; }

    /// <summary>A player of a match set-up.</summary>
    public static ParamsPartieJoueur? FromDictionary(JsonMap? datas)
    {
        if (datas is null) return null;

        return new(datas, "logo_club", isIA: datas.GetInt("type") == botType)
        {
            _nom = datas.GetString("nom_joueur"),
            renforts = RenfortJoueur.FromDataPartie(datas.GetDictionary("renforts")),
        };
    }

    /// <summary>The bot of a match set-up.</summary>
    public static ParamsPartieJoueur? FromDictionary_IA(JsonMap? datas)
    {
        if (datas is null) return null;

        var name = datas.GetString("nom");
        var text = datas.GetInt("no_nom");
        return new(datas, "club_logo", isIA: true)
        {
            _nom = string.IsNullOrEmpty(name) && text > 0 ? ModelTexte.GetTexte(text) : name,
            intelligenceIA = new(datas.GetDictionary("intelligence")),
            vivaciteIA = new(datas.GetDictionary("vivacite")),
            moqueriesIA = new(datas.GetDictionary("moqueries")),
            rushIA = datas.GetInt("rush"),
            contreAttaqueIA = datas.GetInt("contre_attaque"),
            habileteIA = datas.GetInt("habilete"),
        };
    }

    public static ParamsPartieJoueur? FromDictionaryResumeJoueurCombat(JsonMap? datas)
    {
        if (datas is null) return null;

        var summary = ResumeJoueurCombat.FromResumeJoueurCombat(datas);
        return FromResumeJoueurCombat(summary, summary.IsIA);
    }

    public static ParamsPartieJoueur FromResumeJoueurCombat(ResumeJoueurCombat summary, bool isIA = false) => new()
    {
        isIA = isIA,
        no_joueur = summary.NoJoueur,
        _nom = summary.NomJoueur,
        nom_clan = summary.NomClub,
        no_clan = summary.NoClub,
        logo_fond = summary.LogoClub.ElementAtOrDefault(0),
        logo_icone = summary.LogoClub.ElementAtOrDefault(1),
        coupes = summary.Coupes,
        niveau = summary.NiveauJoueur,
        arene = summary.AreneJoueur,
        deck = summary.Deck,
    };

    /// <summary>Number, name, cups, the clan's logo in two parts, the clan's name.</summary>
    public static ParamsPartieJoueur FromArray(string[]? texts) => new()
    {
        no_joueur = TypeFromServer.GetInt(texts?.ElementAtOrDefault(0)),
        _nom = texts?.ElementAtOrDefault(1) ?? "",
        coupes = TypeFromServer.GetInt(texts?.ElementAtOrDefault(2)),
        logo_fond = TypeFromServer.GetInt(texts?.ElementAtOrDefault(3)),
        logo_icone = TypeFromServer.GetInt(texts?.ElementAtOrDefault(4)),
        nom_clan = texts?.ElementAtOrDefault(5) ?? "",
    };

    public static ParamsPartieJoueur FromModelAmi(ModelAmi ami) => new()
    {
        no_joueur = ami.no_joueur,
        _nom = ami.nom,
        nom_clan = ami.club_nom,
        logo_fond = ami.club_logo_fond,
        logo_icone = ami.club_logo_icone,
        coupes = ami.coupe,
    };

    /// <summary>The player at this device, without a deck.</summary>
    public static ParamsPartieJoueur FromMe()
    {
        var clan = ModelJoueur.no_clan > 0;
        return new()
        {
            no_joueur = ModelJoueur.IDJoueur,
            _nom = ModelJoueur.nom,
            coupes = ModelJoueur.coupe,
            nom_clan = clan ? ModelInfoClub.club_nom : "",
            logo_fond = clan ? ModelInfoClub.club_logo_fond : 0,
            logo_icone = clan ? ModelInfoClub.club_logo_icone : 0,
        };
    }

    /// <summary>The level of a fighter in this deck; 1 when it is not there.</summary>
    public int GetLvlByNum(int num) => deck?.fruits.Find(card => card.num == num)?.niv ?? 1;

    public void SetTuto() => deck = new(
        [.. lessonFruits.Select(num => new CarteFruit(num, 1))],
        [.. lessonMushrooms.Select(num => new CarteChampis(num, 1))]);

    public JsonMap ToDictionary() => new()
    {
        ["no_joueur"] = no_joueur,
        ["nom_joueur"] = nom_joueur,
        ["nom_club"] = nom_clan,
        ["no_club"] = no_clan,
        ["logo_club"] = new JsonList { logo_fond, logo_icone },
        ["coupes"] = coupes,
        ["niveau"] = niveau,
        ["arene"] = arene,
        ["deck"] = deck?.ToDictionary(),
        ["type"] = isIA ? botType : 1,
    };

    public override string ToString() => $"no_joueur: {no_joueur}, nom_joueur: {_nom}, no_clan: {no_clan}, nom_clan: {nom_clan}";
}

/// <summary>A fighter that joins by itself during the match.</summary>
/// <param name="temps">The second of the match in which it is released.</param>
public sealed record RenfortJoueur(int fruit, int temps, int niv)
{
    /// <summary>From three lists side by side; a fighter without a time does not come.</summary>
    public static List<RenfortJoueur> FromDataPartie(JsonMap? data)
    {
        var fruits = data.GetListInt("liste_fruits") ?? [];
        var time = data.GetListInt("liste_fruits_temps") ?? [];
        var levels = data.GetListInt("liste_fruits_niv") ?? [];
        return
        [
            .. fruits.Zip(time)
                .Select((reinforcement, i) => new RenfortJoueur(reinforcement.First, reinforcement.Second, i < levels.Count ? levels[i] : 1))
                .Where(reinforcement => reinforcement.fruit > 0),
        ];
    }
}
