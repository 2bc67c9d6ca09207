/*
 * Follows pots from waiting to opening, along with the rewards that can arrive beside them. Pot
 * writes the state of the timed pot, whereas the opening tests pass a transaction with its lots to
 * the models and read From_Pots_Ouverture, which describes the pot being opened. A season reward
 * is kept apart in ModelRecompenseChampionatEnAttente until it is claimed. The constructor logs in
 * before every case, because card lookups and levels need the loaded rules.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using static Pellomar.Game.Models.ParamServeur;

namespace Pellomar.Tests.Game.Data.Models;

public class PotsTests : FreshModels
{
    public PotsTests() => LogIn();

    /// <summary>
    /// Type 0 is no pot. Otherwise a deadline in the past makes it ready to open, and a running one
    /// can be shortened only when the next step has a cost; a cost of 0 leaves it waiting.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 10, EtatPot.COMMANDABLE)]
    [InlineData(1, 100, 10, EtatPot.EN_COURS)] // A free pot cannot be sped up.
    [InlineData(3, 100, 10, EtatPot.UPGRADABLE)]
    [InlineData(3, 100, 0, EtatPot.EN_COURS)]
    [InlineData(3, -1, 10, EtatPot.OUVRABLE)]
    public void The_timed_pot_goes_from_empty_to_open(int type, int remaining, int cost, EtatPot state)
    {
        Pot(type, remaining, cost);
        Assert.Equal(state, ModelPots.GetEtatPot());
    }

    [Fact]
    public void Magic_points_shorten_the_wait()
    {
        // Pot sets a reduction of 50 percent. With 9 points the cost of 10 is not covered and the
        // call returns false. With 15 it leaves 5 and halves the wait from 1000 to 500 seconds,
        // while the old wait stays readable beside the new one.
        Pot(3, 1000, cost: 10);
        ModelJoueur.magic_point = 9;
        Assert.False(ModelPots.PrepareUpgradePot());

        ModelJoueur.magic_point = 15;
        Assert.True(ModelPots.PrepareUpgradePot());
        Assert.Equal(
            (500, 1000, 5),
            (ModelPots.GetTempsRestantOuverture(), ModelPots.GetTempsRestantOuvertureAvantUpgrade(), ModelJoueur.magic_point));
    }

    /// <summary>
    /// One reply holds two transactions, and the same result is expected through either service.
    /// The outer one belongs to the pot being opened; the one under "recompense_championnat" goes
    /// to the waiting reward, with its own type 11 and place 2, and its 9 fruits must not mix with
    /// the 2 delivered.
    /// </summary>
    [Theory]
    [InlineData(ActionsServeur.BOUTIQUE, "CLIENT__boutique", 3)]
    [InlineData(ActionsServeur.SERVICES_MENU, "CLIENT__services_menu", 15)]
    public void A_season_reward_that_waits_leaves_the_opened_pot_alone(ActionsServeur service, string root, int request)
    {
        From_Pots_Ouverture.pot_en_cours_d_ouverture = (TypePot)4;
        Receive(service, $$$"""
            "{{{root}}}": {
                "service_demande": {{{request}}}, "status": "OK", "status_transaction": "OK", "pot_type": 4,
                "resultat_transaction": {"droplets_a_livrer": 20, "lots_a_livrer": [{"num": 1, "type_client": "fruit", "quant": 2}]},
                "recompense_championnat": {"recompense": true, "resultat_transaction": {
                    "type_de_pot": 11, "emplacement": 2, "lots_a_livrer": [{"num": 2, "type_client": "fruit", "quant": 9}]}} }
            """);

        Assert.Equal((20, (TypePot)4), (From_Pots_Ouverture.droplets_a_livrer, From_Pots_Ouverture.pot_en_cours_d_ouverture));
        Assert.Equal(2, From_Pots_Ouverture.fruits_a_livrer!.Single().a_livrer);
        Assert.Equal((2, (TypePot)11), (ModelRecompenseChampionatEnAttente.palier_pot, ModelRecompenseChampionatEnAttente.type_pot));
    }

    [Fact]
    public void A_pot_tells_its_cards_lot_by_lot_and_what_is_new()
    {
        // Card 8 is sent at its lowest level with 5 copies, exactly the 2 + 3 that the pot
        // delivers. The player therefore had none before, which makes it new.
        var level = ParamsJeu.GetNivMinParRarete(ModelFruitsJoueur.GetFruitJoueur(8)!.typeCarte);
        Receive(ActionsServeur.SERVICES_MENU, $$$"""
            "CLIENT__services_menu": {
                "service_demande": 15, "status_transaction": "OK",
                "data_carte": {"fruit": [[8, {{{level}}}, 5], [30, 1, 3]], "champignon": [[8, 1, 4]]},
                "resultat_transaction": {"droplets_a_livrer": 20, "lots_a_livrer": [
                    {"num": 8, "type_client": "fruit", "quant": 2}, {"num": 8, "type_client": "champignon", "quant": 1},
                    {"num": 30, "type_client": "fruit", "quant": 3}, {"num": 8, "type_client": "fruit", "quant": 3}]}}
            """);

        // Lots keep their order and are not merged: fruit 8 appears twice, and the mushroom stands
        // in the same list. The count of 5 below adds the two lots of fruit 8 and leaves out the
        // mushroom of the same number.
        Assert.Equal([2, 1, 3, 3], From_Pots_Ouverture.fruits_a_livrer!.Select(c => c.a_livrer));
        Assert.Equal([8], From_Pots_Ouverture.NouveauxFruits); // 30 is a card that everybody begins with.
        Assert.Empty(From_Pots_Ouverture.NouveauxChampis); // The player had three of them.
        Assert.Equal(5, From_Pots_Ouverture.GetNbInPots(8, TypeCarte.COMMON));
    }

    [Fact]
    public void Of_several_pots_each_shows_what_the_player_holds_after_it()
    {
        // The 12 copies already include both pots. After the first pot the player should see 12 -
        // 7 = 5, because the 7 of the second are still to come, and after the second the full 12.
        ModelFruitsJoueur.GetFruitJoueur(3)!.carte = 12;
        JsonMap[] pots = [PotWith(3, 2), PotWith(3, 7)];

        From_Pots_Ouverture.GenereListeNouveauxFruits(pots);
        From_Pots_Ouverture.FromResultatTransaction(pots[0]);
        Assert.Equal(5, From_Pots_Ouverture.fruits_a_livrer!.Single().carte);

        // The list must hold the pots still to be shown, this one included, and be given before
        // the pot is read. Passing the first pot again would take off copies already seen.
        From_Pots_Ouverture.GenereListeNouveauxFruits(pots[1..]);
        From_Pots_Ouverture.FromResultatTransaction(pots[1]);
        Assert.Equal(12, From_Pots_Ouverture.fruits_a_livrer!.Single().carte);

        static JsonMap PotWith(int num, int copies) =>
            Map($$"""{"type_de_pot": 4, "lots_a_livrer": [{"num": {{num}}, "type_client": "fruit", "quant": {{copies}}}]}""");
    }

    [Theory]
    [InlineData("gagne", 20, RecompenseStatus.A_VALIDER, 6)]
    [InlineData("gagne", 0, RecompenseStatus.NONE, 0)]
    [InlineData("egalite", 20, RecompenseStatus.NONE, 0)]
    public void A_shown_reward_waits_only_for_a_bonus_to_buy(string result, int cost, RecompenseStatus status, int points)
    {
        ModelRecompenseEnAttente.FromPHP_recompense(Map(
            $$"""{"status": "a_livrer", "resultat_en_attente": "{{result}}", "coupe": 30, "magic_point": 6, "validation__cout_gem": {{cost}}}"""));
        // The 6 points of the reward not yet shown are held back from the display: 10 - 6 = 4.
        ModelJoueur.magic_point = 10;
        Assert.Equal(4, ModelJoueur.magic_point_affichage);

        // Once shown, the reward drops its cups in every case. The points stay just for a win
        // whose bonus has a price; a draw or a price of 0 clears the whole reward.
        ModelRecompenseEnAttente.RecompenseOK();
        Assert.Equal(
            (status, points, 0), (ModelRecompenseEnAttente.status, ModelRecompenseEnAttente.magic_point, ModelRecompenseEnAttente.coupe));
    }

    [Fact]
    public void The_pot_of_a_season_opens_once()
    {
        ModelRecompenseChampionatEnAttente.FromPHP_recompenseChampionnat(Map("""
            {"recompense": true, "resultat_transaction": {"type_de_pot": 10, "emplacement": 2, "lots_a_livrer": [{"num": 3, "type_client": "fruit", "quant": 5}]}}
            """));
        Assert.Equal((TypePot.CHAMPION_POT, 2), (ModelRecompenseChampionatEnAttente.type_pot, ModelRecompenseChampionatEnAttente.palier_pot));
        // Receiving the reward does not open its pot; that is left to GetPotRecompense, which
        // returns true once and then false because the reward has been used up.
        Assert.Null(From_Pots_Ouverture.fruits_a_livrer);

        Assert.True(ModelRecompenseChampionatEnAttente.GetPotRecompense());
        Assert.False(ModelRecompenseChampionatEnAttente.GetPotRecompense());
    }

    /// <summary>
    /// The deadline is sent as an absolute time, so remaining is added to Now; a negative number
    /// gives a pot whose wait is over.
    /// </summary>
    private static void Pot(int type, int remaining, int cost) => ModelPots.FromPHP_data_pot(Map(
        $$"""{"pot_magique_type": {{type}}, "pot_magique_echeance": {{Now + remaining}}, "cout_next": {{cost}}, "reduc_next": 50}"""));
}
