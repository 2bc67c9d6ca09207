/*
 * Holds the signed-in player's state in static fields that the other models read directly.
 * FromPHP_data_joueur merges a server block into them, passing each field's present value as the
 * fallback for a missing key. Around that merge it notes the arena and level shown so far, then
 * flags an animation if they changed. ResetStatic runs before a login, so that the first block
 * animates nothing, while Forget clears the player's fields as well.
 */
using Pellomar.Game.Params;

namespace Pellomar.Game.Models;

/// <summary>The signed-in player. What the server does not send again keeps its value.</summary>
public static partial class ModelJoueur
{
    /// <summary>
    /// Lies below any real level or arena. HasChanged ignores a negative "before", so going from -1
    /// to 7 animates nothing, while the properties hide it from readers as arena 0 or level 1.
    /// </summary>
    private const int unknown = -1;

    public static int IDJoueur;
    public static string? IDJPublic;
    public static string Langue = "fr";
    public static string? SocialPlatform_ID = "0";
    public static string? SocialPlatform_NAME = "0";
    public static string? DEVICE_UID;
    public static string? etat;
    public static string? _nom;
    public static int nom_edite;
    public static string? iso_pays;

    public static int partie_gagne;
    public static int xp;
    public static int _niveau = unknown;
    public static int coupe;
    public static int _arene = unknown;
    public static int _arene_championnat = unknown;
    public static int fin_chamionnat;
    public static int gem;
    public static int droplets;
    public static int magic_point;
    public static int pot_recolte;
    public static int bonus_ami;
    public static int parties_pour_prochain_jardin;
    public static int messages_crm_non_lus;

    /// <summary>Below 0: banned from clans until that time, negated.</summary>
    public static int no_clan;
    public static int VIPExpiration;
    public static int VIPNextGems;

    public static int arene
    {
        get => Math.Max(_arene, 0);
        set => _arene = value;
    }

    public static int arene_championnat
    {
        get => Math.Max(_arene_championnat, 0);
        // Writes the raw value without flagging an animation; SetAreneChampionnat is the way to
        // have the change shown.
        set => _arene_championnat = value;
    }

    public static int niveau
    {
        // An unknown level reads as 1, so lookups by level never receive -1.
        get => Math.Max(_niveau, 1);
        set => _niveau = value;
    }

    public static string nom
    {
        // For display only: a missing name becomes the text for "you". NomReel gives the stored
        // name, which may be null.
        get => string.IsNullOrEmpty(_nom) ? Texts.You : _nom;
        set => _nom = value;
    }

    public static string? NomReel => _nom;

    /// <summary>Seconds until the player may join a clan again.</summary>
    public static int TempInterdictionClub => no_clan < 0 ? ModelPrincipal.GetTempsRestantTo(-no_clan) : 0;

    /// <summary>
    /// A positive no_clan lifts the lock at any level; 0 or a ban leaves the level to decide.
    /// </summary>
    public static bool LockClan => niveau < ParamsJeu.niveau_deblocage_club && no_clan <= 0;

    public static int NBGemsLivraisonVIP { get; private set; }

    public static bool IsVIP => ModelPrincipal.GetTempsRestantTo(VIPExpiration) > 0;

    /// <summary>
    /// Needs both the due time to have passed and an amount from SetLivraisonVIP; a server block
    /// alone does not set that amount.
    /// </summary>
    public static bool MustShowLivraisonVIP => ModelPrincipal.GetTempsRestantTo(VIPNextGems) <= 0 && NBGemsLivraisonVIP > 0;

    /// <summary>
    /// The default "0" is shorter than six characters, so it counts as not connected, as does null.
    /// </summary>
    public static bool GameCenterConnected =>
        SocialPlatform_ID is { Length: >= 6 } id && id != PreferencesJoueur.ignored_game_center;

    /// <summary>Without the points of a reward that is still to be shown.</summary>
    public static int magic_point_affichage =>
        ModelRecompenseEnAttente.status == RecompenseStatus.NONE ? magic_point : magic_point - ModelRecompenseEnAttente.magic_point;

    public static bool OpenPots => pot_recolte < 2;

    public static void FromPHP_data_joueur(JsonMap? data_joueur)
    {
        if (data_joueur is null) return;
        // Must run before the fields are overwritten, or "before" would equal "after" and nothing
        // would animate. While an animation waits, the old value is kept: level 3 shown, then
        // blocks with 4 and 5, still gives 3 to 5.
        RememberArena();
        RememberLevel();

        etat = data_joueur.GetString("etat", etat);
        partie_gagne = data_joueur.GetInt("partie_gagne", partie_gagne);
        _nom = data_joueur.GetString("nom", _nom);
        nom_edite = data_joueur.GetInt("nom_edite", nom_edite);
        gem = data_joueur.GetInt("gem", gem);
        droplets = data_joueur.GetInt("droplets", droplets);
        xp = data_joueur.GetInt("xp", xp);
        coupe = data_joueur.GetInt("coupe", coupe);
        _arene = data_joueur.GetInt("arene", _arene);
        _arene_championnat = data_joueur.GetInt("arene_championnat", _arene_championnat);
        Langue = data_joueur.GetString("langue", Langue)!;
        _niveau = data_joueur.GetInt("niveau", _niveau);
        no_clan = data_joueur.GetInt("no_club", no_clan);
        iso_pays = data_joueur.GetString("iso_pays", iso_pays);
        fin_chamionnat = data_joueur.GetInt("fin_chamionnat", fin_chamionnat);
        VIPExpiration = data_joueur.GetInt("vip", VIPExpiration);
        VIPNextGems = data_joueur.GetInt("vip_next_gem", VIPNextGems);
        bonus_ami = data_joueur.GetInt("bonus_ami", bonus_ami);
        magic_point = data_joueur.GetInt("magic_point", magic_point);
        pot_recolte = data_joueur.GetInt("pot_recolte", pot_recolte);
        messages_crm_non_lus = data_joueur.GetInt("messages_crm_non_lus", messages_crm_non_lus);

        // Compares raw fields, so that unknown stays -1. A block without these keys leaves a
        // waiting animation flagged and starts no new one. LevelHeld is not raised on this path,
        // unlike in SetNiveau.
        MustShowAnimePassageArene = HasChanged(AnimePassageAreneAvant, _arene_championnat);
        MustShowAnimePassageNiveau = HasChanged(AnimePassageNiveauAvant, _niveau);

        // Without this key the earlier matches stay; a list that is present replaces them all.
        if (data_joueur.GetList("historique_des_parties") is { } history) ModelHistoriqueParties.FromListing(history);
    }

    public static void SetArene(int arena) => _arene = arena;

    public static void SetLivraisonVIP(int nbGems) => NBGemsLivraisonVIP = nbGems;

    /// <summary>How far the cups are on the way to the next championship arena, from 0 to 1.</summary>
    public static float PercAvancementArene()
    {
        // With arenas at 400 and 600 cups, 450 cups give 50 / 200 = 0.25. When the next threshold
        // is not higher, the result is 1, which also avoids dividing by zero. The range holds as
        // long as the cups lie between the two thresholds.
        var start = ParamsChampionnat.GetCoupesAreneChampion(arene_championnat);
        var end = ParamsChampionnat.GetCoupesAreneChampion(arene_championnat + 1);
        return end > start ? (float)(coupe - start) / (end - start) : 1;
    }

    public static int GetXPToNextLevel() => GetXpLevel(niveau + 1);

    public static int GetXpLevelActu() => GetXpLevel(niveau);

    public static int GetXpLevel(int niv) => ParamsJeu.GetNiveauByNum(niv).xp;

    /// <summary>Before each login: progress is unknown until the server tells it, so that nothing is animated then.</summary>
    public static void ResetStatic()
    {
        _arene_championnat = _arene = _niveau = unknown;
        // The flags must fall too: with one still set, the Remember methods would keep the old
        // "before" and the login block would animate from it.
        MustShowAnimePassageNiveau = MustShowAnimePassageArene = false;
    }

    /// <summary>Forgets the player altogether.</summary>
    public static void Forget()
    {
        ResetStatic();
        IDJPublic = DEVICE_UID = etat = _nom = iso_pays = null;
        SocialPlatform_ID = SocialPlatform_NAME = "0";
        Langue = "fr";
        IDJoueur = nom_edite = partie_gagne = xp = coupe = fin_chamionnat = gem = droplets = magic_point = pot_recolte = 0;
        bonus_ami = parties_pour_prochain_jardin = messages_crm_non_lus = no_clan = VIPExpiration = VIPNextGems = 0;
        // With "before" at 0 and an unknown arena reading as 0, HasAreneUp is false once
        // ForceAreneUp, which ResetStatic leaves alone, is cleared below.
        NBGemsLivraisonVIP = AnimePassageNiveauAvant = AnimePassageAreneAvant = 0;
        ForceAreneUp = false;
    }
}
