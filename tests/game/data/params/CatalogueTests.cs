/*
 * Follows rule sections from a reply into memory, into the cache and back. LogIn supplies a full
 * set of rules as the baseline; a test then sends a small section, usually with version 900, and
 * looks at lists and versions. Calling Forget and then FromLocalFile clears memory and reloads
 * from disk, which tells what was cached from what was merely in memory. A section that fails to
 * load must leave neither its version nor its data behind.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using static Pellomar.Game.Params.ParamsJeu;

namespace Pellomar.Tests.Game.Data.Params;

/// <summary>How sections are taken over, kept and given back.</summary>
public class CatalogueTests : FreshModels
{
    /// <summary>
    /// A fighter missing either word cannot be built, so fighters sent by these tests need both.
    /// </summary>
    private const string onGround = """ "etage": "terre", "degat_etage": "terre" """;

    public CatalogueTests() => LogIn();

    /// <summary>
    /// With forMatch the rules apply in memory only: versions stay as they were and FromLocalFile
    /// brings the usual rules back.
    /// </summary>
    private static void Receive(string json, bool forMatch = false) => FromDictionary(Map(json), FromServer: forMatch);

    [Fact]
    public void A_known_fighter_is_replaced_in_its_place_and_none_is_removed()
    {
        // Fighter 2 is known and 99 is new, so the count grows by one.
        var all = params_fruits.Count + 1;
        Receive($$$"""{"liste_fruit": {"version": 900, "fruit": [{"no_fruit": 2, "pv": 7, {{{onGround}}}}, {"no_fruit": 99, {{{onGround}}}}]}}""");

        Assert.Equal((7, all, 900), (params_fruits[1].pv, params_fruits.Count, version_fruits_general));
        Assert.Equal(99, params_fruits[^1].no_fruit);

        // The cache must hold the merged list. Had it stored the reply alone, two fighters would
        // come back.
        Forget();
        FromLocalFile();
        Assert.Equal((7, all, 900), (params_fruits[1].pv, params_fruits.Count, version_fruits_general));
    }

    [Fact]
    public void The_rules_of_one_match_end_with_it()
    {
        var (version, islandVersion, life) = (version_fruits_general, ParamsIleAuxChampis.Version, params_fruits[0].pv);

        Receive($$$"""
            {"liste_fruit": {"version": 900, "fruit": [{"no_fruit": 1, "pv": 7, {{{onGround}}}}]},
             "arene_et_club": {"version": 900}, "ile_aux_champis": {"num_version": 900}}
            """, forMatch: true);
        // The life of 7 is in force, but neither version moved to 900. The club size is 0 because
        // the club section was sent without one, and a match takes the section as it comes.
        Assert.Equal(
            new { version_fruits_general = version, Island = islandVersion, pv = 7, taille_max_club = 0 },
            new { version_fruits_general, Island = ParamsIleAuxChampis.Version, params_fruits[0].pv, taille_max_club });

        FromLocalFile();
        Assert.Equal((version, life), (version_fruits_general, params_fruits[0].pv));
        Assert.NotEqual(0, taille_max_club);
    }

    [Fact]
    public void A_new_version_must_bring_its_lists()
    {
        // Without its flowerpot list the new version is refused, so the client does not claim
        // rules it never received.
        Assert.Throws<MyException>(() => Receive("""{"general": {"version": 900, "pots_speciaux": {"max_magic_points": 3}}}"""));
        Assert.NotEqual(900, version_general);

        // An empty list counts as brought and empties the pots, whereas the minute steps, not
        // mentioned, are kept.
        Receive("""{"general": {"version": 900, "flowerpot": []}}""");
        Assert.Equal((900, 0), (version_general, flower_pots.Count));
        Assert.NotEmpty(paliers_minutes);

        // For fighters an empty list is not enough: the version stays as it was.
        Receive("""{"liste_fruit": {"version": 900, "fruit": []}}""");
        Assert.NotEqual(900, version_fruits_general);
    }

    [Fact]
    public void A_broken_combat_section_changes_nothing()
    {
        var (powers, level) = (liste_pouvoirs, niveau_tournois);

        Assert.Throws<FormatException>(() => Receive("""{"combat": {"version": 900, "niveau_de_tournoi": 1, "champi": [], "pouvoir": []}}"""));

        // Comparing the reference shows that the empty power list of the reply was never put in
        // place, not even for a moment before the failure.
        Assert.Same(powers, liste_pouvoirs);
        Assert.Equal(level, niveau_tournois);
        Assert.NotEqual(900, version_combat);
    }

    /// <summary>
    /// Each row spoils one value of the first card in otherwise complete rules. Some values, such
    /// as the upgrade rate, matter only when a card is raised to a level, so they must be tried
    /// before the section is accepted.
    /// </summary>
    [Theory]
    [InlineData("liste_fruit", "fruit", "degat", """{"pv": "much", "etage": "terre"}""")]
    [InlineData("liste_fruit", "fruit", "etage", "\"cellar\"")]
    [InlineData("combat", "cheval", "pv", "\"much\"")]
    [InlineData("combat", "cheval", "upgrade", """{"pv": "fast"}""")]
    [InlineData("combat", "champi", "pouvoir", "77")]
    public void A_card_that_could_not_be_played_leaves_no_version_and_no_cache(string section, string list, string key, string value)
    {
        var rules = GameData.Read<JsonMap>($"param/{section}");
        rules.GetDictionary(section)!["version"] = 900;
        rules.GetList(section, list)!.OfType<JsonMap>().First()[key] = Json.Parse(value);

        Assert.ThrowsAny<Exception>(() => FromDictionary(rules));
        Assert.DoesNotContain(900, new[] { version_combat, version_fruits_general });

        // Reloads from disk and builds card 1 at level 2, which would fail if the spoiled rules
        // had reached the cache.
        Forget();
        FromLocalFile();
        Assert.Equal(1, GetModelFruitByNum(1, 2).num);
        Assert.NotEqual(0, GetModelTourByNum(1, 2).pv);
    }

    [Fact]
    public void The_cache_keeps_the_lists_that_memory_keeps_whatever_else_comes()
    {
        var pots = flower_pots.Count;
        // The null and the object are not lists, so the earlier lists stay, while [5] replaces its
        // own. 1e999 is beyond the range of a double; as nobody reads it, it must not stop the
        // cache from being written.
        Receive("""{"general": {"version": 900, "flowerpot": null, "palier_minute": {}, "club_s_pot": [5], "unread": 1e999}}""");

        Forget();
        FromLocalFile();
        Assert.Equal((900, pots, 5), (version_general, flower_pots.Count, club_s_pots.Single()));
        Assert.NotEmpty(paliers_minutes);
    }

    [Fact]
    public void The_island_reads_the_section_that_it_gives()
    {
        Receive("""{"ile_aux_champis": {"num_version": 900, "caserne": {"ecart_initial": 30}}}""");
        // Both are taken before Forget clears them. The rules are compared as JSON text, so the
        // section must survive a full round trip.
        var (rules, section) = (Json.Write(ParamsIleAuxChampis.Rules), ParamsIleAuxChampis.ToDictionary());

        ParamsIleAuxChampis.Forget();
        Assert.True(ParamsIleAuxChampis.ParseDatas(section));
        Assert.Equal((rules, 900), (Json.Write(ParamsIleAuxChampis.Rules), ParamsIleAuxChampis.Version));
    }

    /// <summary>
    /// The level asked for is capped at niv_max_fruit, and the power is raised to that same capped
    /// level.
    /// </summary>
    [Fact]
    public void No_card_is_higher_than_the_table() => Assert.Equal(niv_max_fruit, GetModelFruitByNum(6, int.MaxValue).pouvoir!.niveau);

    [Fact]
    public void An_unwritable_cache_does_not_disturb_a_reply()
    {
        // A file now stands where the folder was, so writing below that path fails. The reply must
        // still be taken into memory.
        Directory.Delete(ParamServeur.ParamPath, recursive: true);
        File.WriteAllText(ParamServeur.ParamPath, "in the way");

        Receive("""{"general": {"version": 900, "flowerpot": []}}""");
        Assert.Equal(900, version_general);
    }

    [Fact]
    public void Another_version_of_the_game_starts_from_nothing()
    {
        var version = ParamClient.VERSION_CLIENT;
        // The cache belongs to one client version, so under a changed version FromLocalFile finds
        // nothing to load.
        ParamClient.VERSION_CLIENT += "1";
        Forget();

        FromLocalFile();
        // Restored before the assertions, so that a failing one does not leave the changed version
        // to other tests.
        ParamClient.VERSION_CLIENT = version;

        Assert.Empty(params_fruits);
        Assert.Equal((0, 0, 0), (version_combat, version_fruits_general, ParamsIleAuxChampis.Version));
    }

    [Fact]
    public void Arenas_keep_the_donation_rules_they_came_with()
    {
        Receive("""
            {"arene_et_club": {"dons": [null, {"recu_max": [2, 4], "don_max": [1, 3], "droplets_don": 5}],
                "arene": [null, {"coupes_requises": 1}, {}, {}]}}
            """);
        Receive("""{"arene_et_club": {"dons": []}}""");

        // Arena 2 takes the second entry of each list, 4 and 3. Arena 3 is past their end and gets
        // 0, but the droplets are a single number and hold for it too. The later empty "dons"
        // changes neither.
        Assert.Equal(new ParamDonClubArene(TypeCarte.COMMON, 4, 3, 0, 5), GetParamArene(2)!.infos_don[1]);
        Assert.Equal(new ParamDonClubArene(TypeCarte.COMMON, 0, 0, 0, 5), GetParamArene(3)!.infos_don[1]);
        Assert.Null(GetParamArene(1)!.infos_don[2]);
    }

    [Fact]
    public void Offers_are_replaced_before_the_old_ones_say_farewell()
    {
        var (gem, pot) = (ParamsBoutique.OffresGems[0], ParamsBoutique.OffresPots[0]);
        gem.UpdateDatas(new(gem.id_offre!, "1,99 €", "", "", "EUR", 1.99m));
        List<string?> seen = [];
        // The listeners read the shop while the old offers are being deleted. They must already
        // find the new ones: the gem offer with the price carried over by its id_offre, and the
        // pot at 55.
        gem.OnDelete.AddListener(() => seen.Add(ParamsBoutique.OffresGems[0].prix));
        pot.OnDelete.AddListener(() => seen.Add($"{ParamsBoutique.GetOffrePot(0)!.gems}"));

        // Without a version the section is not taken over.
        Receive("""{"boutique": {"boutique_partie_gagne_min": 77}}""");
        Assert.NotEqual(77, ParamsBoutique.PartieGagneMin);

        Receive($$"""
            {"boutique": {"version": 900, "pack_ACHAT": [{"id_offre_android": "{{gem.id_offre}}" }], "pack_FLEUR": [],
                "pack_POT": [{"gems": 55}], "info_visuelle_promo": {"x": {"texte": 676, "image": "welcome_pack.png"} } } }
            """);

        Assert.Equal(["1,99 €", "55"], seen);
        // The section names no boosters, and here a missing list ends up empty instead of being
        // kept.
        Assert.Empty(ParamsBoutique.OffresBoosters);
        Assert.Equal((995, ""), (ParamsBoutique.GetInfoVisuelle("x").text_singulier, ParamsBoutique.GetInfoVisuelle("x").image));
    }
}
