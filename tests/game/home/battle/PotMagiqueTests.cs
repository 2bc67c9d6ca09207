/*
 * These tests follow the magic pot on the combat page from planting through speeding up and
 * ripening to the harvest, and also its purchase with gems. SampleHome.WithPot sets the pot in the
 * server's player, Arriver opens the page, and the rest happens through clicks. Several tests hold
 * back an answer on Serveur.Line to look at the page while a request is under way, then release
 * it. Etabli and BaguettesLues read the screen, so what is checked is what the player sees and not
 * just the model.
 */
using Pellomar.Gallery;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Home.Battle;

public sealed class PotMagiqueTests : AuCombat
{
    /// <summary>
    /// The texts are read anew at each access, so the property can be used before and after a step.
    /// </summary>
    private IEnumerable<string> Etabli => Stage.ReadTexts(HomeCombatPot.instance!.Owner);

    /// <summary>
    /// Texts that aren't numbers count as 0, and the largest number wins. Max throws if the counter
    /// shows no text at all.
    /// </summary>
    private int BaguettesLues =>
        Stage.ReadTexts(HomeCombatPot.instance!.Baguettes).Select(texte => int.TryParse(texte, out var n) ? n : 0).Max();

    [Fact]
    public void It_is_planted_sped_up_to_the_limit_left_to_ripen_and_collected()
    {
        Arriver(SampleHome.WithPot(TypePot.NONE));

        // The second click falls into the pause after the answer.
        Stage.Click("action-du-pot", thenWait: 0.15f).Click("action-du-pot", thenWait: 2);
        // The pot is planted but not yet sped up, which shows that the second click was dropped.
        Assert.Equal((EtatPot.UPGRADABLE, 8), (ModelPots.GetEtatPot(), BaguettesLues));

        // These speed-ups take the pot to its limit. The state then changes from UPGRADABLE to
        // EN_COURS, and the button offers the earlier opening in place of another speed-up.
        for (var i = 0; i < 3; i++) Stage.Click("action-du-pot", thenWait: 2);
        Assert.Equal((EtatPot.EN_COURS, 1), (ModelPots.GetEtatPot(), BaguettesLues));
        Assert.Contains(Textes.OuvrirPlusTot, Etabli);

        // The harvest is moved to three seconds from now on the server. Refresh brings it to the
        // client, which then has to notice the ripening by itself.
        Serveur.Change(joueur => joueur.Part<PotShelf>().ReadyAt = ModelPrincipal.GetTimeStamp() + 3);
        Serveur.Refresh();
        Assert.Contains(Textes.Recolter, Stage.Advance(4).ReadTexts());

        Stage.Click("pot-magique");
        Recolter();
        Assert.Contains(Etabli, texte => texte.StartsWith(Textes.Planter, StringComparison.Ordinal));
        ToutRepond();
    }

    [Fact]
    public void A_finger_that_taps_on_after_opening_it_is_heard()
    {
        Arriver(SampleHome.WithPot(TypePot.GOLDEN_POT, readyIn: 0));
        var button = Stage.FindVisible(Textes.Ouvrir);
        // The place of the button is taken once, as a finger would stay where it is. At least ten
        // taps are made because the opening may not have begun after the first, and up to 100 are
        // allowed for it to end.
        for (var taps = 0; taps < 100 && (taps < 10 || AnimationOuverturePot.EnCours); taps++)
            Stage.Click(button.WorldPosition.X, button.WorldPosition.Y).Advance(0.3f);

        Assert.False(AnimationOuverturePot.EnCours);
    }

    [Fact]
    public void A_speed_up_is_shown_before_its_late_answer_and_is_not_asked_twice()
    {
        // Twenty hours and 90 seconds halve to ten hours and 45 seconds. The 45 seconds keep the
        // display at "10h" while the test lets a few seconds pass.
        Arriver(SampleHome.WithPot(TypePot.GOLDEN_POT, readyIn: 20 * 3600 + 90));
        Serveur.Line.Next(Service.Menu, MenuRequest.SpeedUpMagicPot).HoldBack();

        Stage.Click("action-du-pot", thenWait: 2).Click("action-du-pot", thenWait: 2);
        Assert.Contains(Etabli, texte => texte.StartsWith("10h", StringComparison.Ordinal));
        // The button stays grey as long as the answer is held back. That is what stops the second
        // click, and one request is counted at the end.
        Assert.Equal(Teinte.Gris, ((Bouton)Stage.FindVisible("action-du-pot")).Teinte);

        Serveur.Line.Release();
        Assert.Equal(Teinte.Or, ((Bouton)Stage.Advance(2).FindVisible("action-du-pot")).Teinte);
        Assert.Equal((1, 9), (Serveur.Line.Count(Service.Menu, MenuRequest.SpeedUpMagicPot), BaguettesLues));
    }

    /// <summary>
    /// A single wand is too few for either action. Without a pot the player is told so at once;
    /// with a growing pot the sheet for buying it opens, and the hint appears after it has been
    /// closed.
    /// </summary>
    [Theory]
    [InlineData(TypePot.NONE, false)]
    [InlineData(TypePot.GOLDEN_POT, true)]
    public void Without_wands_nothing_is_asked_and_the_player_is_told_where_they_come_from(TypePot type, bool fiche)
    {
        Arriver(SampleHome.WithPot(type, readyIn: 5000) + (joueur => joueur.Wands = 1)).Click("action-du-pot");
        Assert.Equal(fiche, GestionFicheAchatPot.isOpened);

        if (fiche) Stage.Click("fermer");
        Assert.Contains(fiche ? Textes.BaguettesEnPartie : Textes.BaguettesManquantes, Stage.ReadTexts());
        Assert.Equal(0, Serveur.Line.Count(Service.Menu, MenuRequest.OrderMagicPot));
        Assert.Equal(0, Serveur.Line.Count(Service.Menu, MenuRequest.SpeedUpMagicPot));
    }

    /// <summary>
    /// The opening needs two things, the end of the spell and the answer. The first and third rows
    /// look while the spell is still running, the second after 4.5 seconds when the answer alone is
    /// missing. The opening must not have begun in any of them.
    /// </summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void Gems_open_it_once_the_spell_is_cast_and_the_answer_is_in(bool vip, bool enRetard)
    {
        Arriver(SampleHome.WithPot(TypePot.GOLDEN_POT, readyIn: 20000)).Click("pot-magique");
        if (vip) DevenirVip();
        if (enRetard) Serveur.Line.Next(Service.Menu, MenuRequest.BuyMagicPot).HoldBack();
        // The price is read before the click, while the pot is still ripening. A VIP pays half of
        // it, rounded down.
        var prix = ModelPots.GetCoutGem() / (vip ? 2 : 1);

        Stage.Click(vip ? "bouton-vip" : "plus-tot", thenWait: enRetard ? 4.5f : 2);
        Assert.Equal((false, false), (AnimationOuverturePot.EnCours, MyClickRaycaster.Ouvert));

        Serveur.Line.Release();
        Stage.Advance(0.3f);
        // The gems from the pot are already in the model before the harvest is shown, while the
        // header keeps its 4250 flowers until they have come out of the pot.
        Assert.Equal(320 - prix + From_Pots_Ouverture.gems_a_livrer, ModelJoueur.gem);
        Assert.Contains("4250", Stage.ReadTexts(HomeHeader.instance!.Owner));

        Recolter();
        Assert.Contains($"{4250 + From_Pots_Ouverture.droplets_a_livrer}", Stage.ReadTexts(HomeHeader.instance.Owner));
        ToutRepond();
    }

    [Fact]
    public void A_purchase_that_meets_another_action_gives_the_input_back()
    {
        Arriver(SampleHome.WithPot(TypePot.GOLDEN_POT, readyIn: 20000));
        // The speed-up stays unanswered, so the purchase runs into an action under way. It must
        // give up without opening the pot and without keeping the input closed.
        Serveur.Line.Next(Service.Menu, MenuRequest.SpeedUpMagicPot).HoldBack();

        Stage.Click("action-du-pot").Click("pot-magique").Click("plus-tot", thenWait: 2);

        Assert.DoesNotContain(Textes.Recolter, Etabli);
        ToutRepond();
    }

    [Fact]
    public void The_sheet_leads_to_the_shop_without_gems_and_opens_a_pot_that_ripens_under_it()
    {
        Arriver(SampleHome.WithPot(TypePot.GOLDEN_POT, readyIn: 12) + (joueur => joueur.Gems = 0)).Click("pot-magique").Click("plus-tot", 1);
        Assert.Equal((AbsPageHomeSprite.Boutique, 0), (MenuViewSprite.PageActu, Serveur.Line.Count(Service.Menu, MenuRequest.BuyMagicPot)));

        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Combat);
        // The pot was twelve seconds from ripe on arrival. The rest of that time runs out while
        // the sheet is open, and its button changes to opening the ripe pot.
        Stage.Advance(1).Click("pot-magique", thenWait: 10).Click("ouvrir");
        Recolter();
        ToutRepond();
    }

    [Fact]
    public void The_wands_of_a_match_are_counted_as_they_land()
    {
        Arriver();
        HomeCombatPot.DoLanceBaguettes(3, delai: false);

        // The first reading is taken straight after the launch, before a wand has landed. The next
        // three lie 0.85 seconds apart, and each must find exactly one wand more.
        List<int> lues = [BaguettesLues];
        for (var i = 0; i < 3; i++)
        {
            Stage.Advance(0.85f);
            lues.Add(BaguettesLues);
        }

        Assert.Equal([8, 9, 10, 11], lues);
    }
}
