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

        var autresVersions = (ParamsBoutique.Version, ParamsIleAuxChampis.Version);
        var general = LireGeneral(datas.GetDictionary("general"));
        var arenes = LireArenes(datas.GetDictionary("arene_et_club"));
        var (combat, fruits) = LireCartes(datas);
        ParamsBoutique.FromDictionary(datas.GetDictionary("boutique"));
        var ile = ParamsIleAuxChampis.ParseDatas(datas.GetDictionary("ile_aux_champis"));
        if (FromServer)
        {
            (ParamsBoutique.Version, ParamsIleAuxChampis.Version) = autresVersions;
            return;
        }

        Retenir(datas);
        if ((general ?? arenes ?? combat ?? fruits) is null && datas.GetDictionary("boutique") is null && !ile) return;

        version_general = general ?? version_general;
        version_arene_et_club = arenes ?? version_arene_et_club;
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
    public static void Reinitialiser()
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
        ParamNectar.Reinitialiser();
        ParamsBoutique.Reinitialiser();
        ParamsIleAuxChampis.Reinitialiser();
    }

    // Each reader gives the section's version, or null when the section brought nothing new.

    private static int? LireGeneral(JsonMap? section)
    {
        if (section is null) return null;

        var pots = section.GetRecords("flowerpot", pot => new FlowerPot(pot));
        var club = section.GetList("club_s_pot")?.Where(seuil => seuil is not null).Select(seuil => TypeFromServer.GetInt(seuil)).ToList();
        var minutes = section.GetRecords("palier_minute", PalierMinute.FromDictionary);
        var droplets = section.GetRecords("palier_droplets", palier => new PalierDroplets(palier.GetInt("droplets"), palier.GetInt("gem")));

        flower_pots = pots ?? flower_pots;
        club_s_pots = club ?? club_s_pots;
        paliers_minutes = minutes ?? paliers_minutes;
        paliers_droplets = droplets ?? paliers_droplets;
        if (section.GetDictionary("pots_speciaux") is { } speciaux)
        {
            pot_gratuit_cycle = speciaux.GetInt("cycle_free");
            pot_etoile_cycle = speciaux.GetInt("cycle_stary");
            pot_etoile_nb_etoiles = speciaux.GetInt("ouverture_stary");
            max_magic_points = speciaux.GetInt("max_magic_points");
        }

        var version = section.GetInt("version");
        if (pots is not null || club is not null || minutes is not null || droplets is not null) return version;
        return version == version_general ? null : throw new MyException("VERSION_GENERAL changé mais aucune données recues");
    }

    private static int? LireArenes(JsonMap? section)
    {
        if (section is null) return null;

        // The arenas copy the rules for donations: those come first.
        var dons = section.GetRecords("dons", (don, i) => new ParamDonClub(don, i));
        params_dons = dons ?? params_dons;
        var arenes = section.GetRecords("arene", (arene, i) => new ParamArene(arene, i));
        params_arenes = arenes ?? params_arenes;
        var championnat = section.GetDictionary("param_championnat");
        if (championnat is not null) ParamsChampionnat.FromDictionary(championnat);

        taille_max_club = section.GetInt("taille_max_club");
        duree_demande_max = section.GetInt("duree_demande_max");
        niveau_deblocage_club = section.GetInt("niv_deblocage_club");

        var version = section.GetInt("version");
        var nouveau = dons is not null || arenes is not null || championnat is not null || version != version_arene_et_club;
        return nouveau ? version : null;
    }

    private static (int? Combat, int? Fruits) LireCartes(JsonMap datas)
    {
        List<ParamFruit> connus = [.. params_fruits];
        try
        {
            var versions = (LireCombat(datas.GetDictionary("combat")), LireFruits(datas.GetDictionary("liste_fruit")));
            if (versions is not (null, null)) EssayerCartes();
            return versions;
        }
        catch
        {
            // Later sections only add and replace fighters: a broken one would stay for ever.
            params_fruits = connus;
            throw;
        }
    }

    /// <summary>Rates, floors and powers are read only for a card above level 1: a fault in them must not wait for a match.</summary>
    private static void EssayerCartes()
    {
        const int niveau = 2;
        foreach (var tour in params_tours) tour.ToModelTour(niveau);
        foreach (var champi in liste_champis) champi.ToModelPouvoirCarte(niveau);
        // The fighters may come before the section that holds their powers.
        if (liste_pouvoirs.Count == 0) return;

        foreach (var fruit in params_fruits) fruit.ToModelFruit(niveau);
    }

    private static int? LireCombat(JsonMap? section)
    {
        if (section is null) return null;

        var champis = Requis("champi", (champi, i) => new ParamChampi(champi, i));
        var pouvoirs = Requis("pouvoir", ParamPouvoir.FromDictionary);
        var niveaux = Requis("niveau", (niveau, i) => new ParamNiveau(niveau, i));
        var tours = Requis("cheval", (tour, i) => new ParamTour(tour, i));
        var cartes = section.GetList("carte_to_upgrade")?.Select((carte, niv) => new ParamUpgradeCarte(carte as JsonMap, niv)).ToList();

        liste_champis = champis;
        liste_pouvoirs = pouvoirs;
        liste_niveaux = niveaux;
        params_tours.Remplir(tours);
        carte_to_upgrade = cartes ?? throw Manque("carte_to_upgrade");
        upgrade_fruit = section.GetInt("upgrade_fruit");
        niveau_tournois = section.GetInt("niveau_de_tournoi", niveau_tournois);
        ParamNectar.normal = section.GetInt(0, "nectar", "normal") / 100f;
        ParamNectar.last_minute = section.GetInt(0, "nectar", "last_minute") / 100f;
        ParamsPartie.TolDist = section.GetInt("toldist");
        ParamsPartie.DureeCacheChampi = section.GetInt("delai_champi");
        return section.GetInt("version");

        List<T> Requis<T>(string cle, Func<JsonMap, int, T> lire) => section.GetRecords(cle, lire) ?? throw Manque(cle);
        static FormatException Manque(string cle) => new($"[ParamsJeu] combat: il manque \"{cle}\"");
    }

    private static int? LireFruits(JsonMap? section)
    {
        if (section.GetRecords("fruit", MajFruit) is not { Count: > 0 }) return null;
        return section.GetInt("version");
    }

    /// <summary>A known number replaces the fighter in its place; fighters are never removed.</summary>
    private static int MajFruit(JsonMap datas)
    {
        var fruit = new ParamFruit(datas);
        if (fruit.no_fruit <= 0) throw new MyException("DONNEES FRUITS INVALIDES " + Json.Write(datas));

        var place = params_fruits.FindIndex(connu => connu.no_fruit == fruit.no_fruit);
        if (place < 0) params_fruits.Add(fruit);
        else params_fruits[place] = fruit;
        return fruit.no_fruit;
    }
}
