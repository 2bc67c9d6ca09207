using Pellomar.Game.Util;

namespace Pellomar.Game.Params;

/// <summary>
/// The rules of the game. The server sends them in sections; each comes again only when its version changed.
/// </summary>
public static partial class ParamsJeu
{
    /// <summary>What a fighter can hit.</summary>
    public enum AttaqueType { TERRE = 1, CIEL, LES2, NON, TOUR }

    public enum EtageFruit { TERRE = 1, CIEL }

    public static int version_general { get; private set; }
    public static int version_arene_et_club { get; private set; }
    public static int version_combat { get; private set; }
    public static int version_fruits_general { get; private set; }

    /// <summary>The server still asks for it and expects "0".</summary>
    public static string version_fruits => "0";

    /// <summary>Kind by kind, from <see cref="TypePot.FREE_POT"/>.</summary>
    public static List<FlowerPot> flower_pots { get; private set; } = [];

    /// <summary>What the clan must gather for each level of its pot.</summary>
    public static List<int> club_s_pots { get; private set; } = [];
    public static List<PalierMinute> paliers_minutes { get; private set; } = [];
    public static List<PalierDroplets> paliers_droplets { get; private set; } = [];
    public static int pot_gratuit_cycle { get; private set; }
    public static int pot_etoile_cycle { get; private set; }
    public static int pot_etoile_nb_etoiles { get; private set; }
    public static int max_magic_points { get; private set; }

    public static List<ParamArene> params_arenes { get; private set; } = [];
    public static List<ParamDonClub> params_dons { get; private set; } = [];

    /// <summary>Seconds until a request for cards ends.</summary>
    public static int duree_demande_max { get; private set; }
    public static int taille_max_club { get; private set; }
    public static int niveau_deblocage_club { get; private set; }

    public static List<ParamChampi> liste_champis { get; private set; } = [];
    public static List<ParamPouvoir> liste_pouvoirs { get; private set; } = [];
    public static List<ParamNiveau> liste_niveaux { get; private set; } = [];
    public static List<ParamTour> params_tours { get; } = [];
    public static List<ParamFruit> params_fruits { get; private set; } = [];

    /// <summary>What a fighter's life and damage are multiplied by at each level, in ten-thousandths.</summary>
    public static int upgrade_fruit { get; private set; }

    /// <summary>By card level; place 0 is unused.</summary>
    public static List<ParamUpgradeCarte> carte_to_upgrade { get; private set; } = [];
    public static int niv_max_fruit => Math.Max(carte_to_upgrade.Count - 1, 0);

    /// <summary>The level of all cards in friendly matches.</summary>
    public static int niveau_tournois { get; private set; }

    /// <summary>Takes over the sections that came. Their versions are kept only when all of them could be read.</summary>
    /// <param name="FromLocalDatas">They come from the cache.</param>
    /// <param name="FromServer">They hold for one match: no version is kept and the cache stays as it is.</param>
    public static void FromDictionary(JsonMap? datas, bool FromLocalDatas = false, bool FromServer = false)
    {
        if (datas is null) return;
        if (FromLocalDatas && datas.GetString("version_client") != ParamClient.VERSION_CLIENT)
        {
            ResetVersion();
            return;
        }

        var otherVersions = (ParamsBoutique.Version, ParamsIleAuxChampis.Version);
        var general = ReadGeneral(datas.GetDictionary("general"));
        var arenas = ReadArenas(datas.GetDictionary("arene_et_club"));
        var (combat, fruits) = ReadCards(datas);
        ParamsBoutique.FromDictionary(datas.GetDictionary("boutique"));
        var island = ParamsIleAuxChampis.ParseDatas(datas.GetDictionary("ile_aux_champis"));
        if (FromServer)
        {
            (ParamsBoutique.Version, ParamsIleAuxChampis.Version) = otherVersions;
            return;
        }

        Remember(datas);
        if ((general ?? arenas ?? combat ?? fruits) is null && datas.GetDictionary("boutique") is null && !island) return;

        version_general = general ?? version_general;
        version_arene_et_club = arenas ?? version_arene_et_club;
        version_combat = combat ?? version_combat;
        version_fruits_general = fruits ?? version_fruits_general;
        if (!FromLocalDatas) ToLocalFile();
    }

    /// <summary>The next login downloads every section.</summary>
    public static void ResetVersion()
    {
        version_general = version_arene_et_club = version_combat = version_fruits_general = 0;
        ParamsBoutique.Version = ParamsIleAuxChampis.Version = 0;
        sections.Clear();
    }

    /// <summary>Forgets all rules.</summary>
    public static void Forget()
    {
        ResetVersion();
        flower_pots = [];
        club_s_pots = [];
        paliers_minutes = [];
        paliers_droplets = [];
        pot_gratuit_cycle = pot_etoile_cycle = pot_etoile_nb_etoiles = max_magic_points = 0;
        params_arenes = [];
        params_dons = [];
        duree_demande_max = 0;
        taille_max_club = 0;
        niveau_deblocage_club = 0;
        liste_champis = [];
        liste_pouvoirs = [];
        liste_niveaux = [];
        params_tours.Clear();
        params_fruits = [];
        upgrade_fruit = 0;
        carte_to_upgrade = [];
        niveau_tournois = 0;
        ParamsChampionnat.FromDictionary(null);
        ParamNectar.Forget();
        ParamsBoutique.Forget();
        ParamsIleAuxChampis.Forget();
    }

    // Each reader gives the section's version, or null when the section brought nothing new.

    private static int? ReadGeneral(JsonMap? section)
    {
        if (section is null) return null;

        var pots = section.GetRecords("flowerpot", pot => new FlowerPot(pot));
        var club = section.GetList("club_s_pot")?.Where(threshold => threshold is not null)
            .Select(threshold => TypeFromServer.GetInt(threshold)).ToList();
        var minutes = section.GetRecords("palier_minute", PalierMinute.FromDictionary);
        var droplets = section.GetRecords("palier_droplets", tier => new PalierDroplets(tier.GetInt("droplets"), tier.GetInt("gem")));

        flower_pots = pots ?? flower_pots;
        club_s_pots = club ?? club_s_pots;
        paliers_minutes = minutes ?? paliers_minutes;
        paliers_droplets = droplets ?? paliers_droplets;
        if (section.GetDictionary("pots_speciaux") is { } specialPots)
        {
            pot_gratuit_cycle = specialPots.GetInt("cycle_free");
            pot_etoile_cycle = specialPots.GetInt("cycle_stary");
            pot_etoile_nb_etoiles = specialPots.GetInt("ouverture_stary");
            max_magic_points = specialPots.GetInt("max_magic_points");
        }

        var version = section.GetInt("version");
        if (pots is not null || club is not null || minutes is not null || droplets is not null) return version;
        return version == version_general ? null : throw new MyException("VERSION_GENERAL changé mais aucune données recues");
    }

    private static int? ReadArenas(JsonMap? section)
    {
        if (section is null) return null;

        // The arenas copy the rules for donations: those come first.
        var gifts = section.GetRecords("dons", (gift, i) => new ParamDonClub(gift, i));
        params_dons = gifts ?? params_dons;
        var arenas = section.GetRecords("arene", (arena, i) => new ParamArene(arena, i));
        params_arenes = arenas ?? params_arenes;
        var championship = section.GetDictionary("param_championnat");
        if (championship is not null) ParamsChampionnat.FromDictionary(championship);

        taille_max_club = section.GetInt("taille_max_club");
        duree_demande_max = section.GetInt("duree_demande_max");
        niveau_deblocage_club = section.GetInt("niv_deblocage_club");

        var version = section.GetInt("version");
        var isNew = gifts is not null || arenas is not null || championship is not null || version != version_arene_et_club;
        return isNew ? version : null;
    }

    private static (int? Battle, int? Fruits) ReadCards(JsonMap data)
    {
        List<ParamFruit> known = [.. params_fruits];
        try
        {
            var versions = (ReadCombat(data.GetDictionary("combat")), ReadFruits(data.GetDictionary("liste_fruit")));
            if (versions is not (null, null)) CheckCards();
            return versions;
        }
        catch
        {
            // Later sections only add and replace fighters: a broken one would stay for ever.
            params_fruits = known;
            throw;
        }
    }

    /// <summary>Rates, floors and powers are read only for a card above level 1: a fault in them must not wait for a match.</summary>
    private static void CheckCards()
    {
        const int level = 2;
        foreach (var tower in params_tours) tower.ToModelTour(level);
        foreach (var mushroom in liste_champis) mushroom.ToModelPouvoirCarte(level);
        // The fighters may come before the section that holds their powers.
        if (liste_pouvoirs.Count == 0) return;

        foreach (var fruit in params_fruits) fruit.ToModelFruit(level);
    }

    private static int? ReadCombat(JsonMap? section)
    {
        if (section is null) return null;

        var mushrooms = ReadRequired("champi", (mushroom, i) => new ParamChampi(mushroom, i));
        var powers = ReadRequired("pouvoir", ParamPouvoir.FromDictionary);
        var levels = ReadRequired("niveau", (level, i) => new ParamNiveau(level, i));
        var towers = ReadRequired("cheval", (tower, i) => new ParamTour(tower, i));
        var cards = section.GetList("carte_to_upgrade")?.Select((card, level) => new ParamUpgradeCarte(card as JsonMap, level)).ToList();

        liste_champis = mushrooms;
        liste_pouvoirs = powers;
        liste_niveaux = levels;
        params_tours.ReplaceWith(towers);
        carte_to_upgrade = cards ?? throw Missing("carte_to_upgrade");
        upgrade_fruit = section.GetInt("upgrade_fruit");
        niveau_tournois = section.GetInt("niveau_de_tournoi", niveau_tournois);
        ParamNectar.normal = section.GetInt(0, "nectar", "normal") / 100f;
        ParamNectar.last_minute = section.GetInt(0, "nectar", "last_minute") / 100f;
        ParamsPartie.TolDist = section.GetInt("toldist");
        ParamsPartie.DureeCacheChampi = section.GetInt("delai_champi");
        return section.GetInt("version");

        List<T> ReadRequired<T>(string key, Func<JsonMap, int, T> read) => section.GetRecords(key, read) ?? throw Missing(key);
        static FormatException Missing(string key) => new($"[ParamsJeu] combat: lacks \"{key}\"");
    }

    private static int? ReadFruits(JsonMap? section)
    {
        if (section.GetRecords("fruit", MajFruit) is not { Count: > 0 }) return null;
        return section.GetInt("version");
    }

    /// <summary>A known number replaces the fighter in its place; fighters are never removed.</summary>
    private static int MajFruit(JsonMap datas)
    {
        var fruit = new ParamFruit(datas);
        if (fruit.no_fruit <= 0) throw new MyException("DONNEES FRUITS INVALIDES " + Json.Write(datas));

        var place = params_fruits.FindIndex(known => known.no_fruit == fruit.no_fruit);
        if (place < 0) params_fruits.Add(fruit);
        else params_fruits[place] = fruit;
        return fruit.no_fruit;
    }
}
