/*
 * Opens the island's buildings one by one, pictures what each shows and closes it before the next
 * click. The same farm is visited twice: as a newcomer finds it, and after WithATendedIsland has
 * changed the player on the server during an hour's absence. The visits after that hour rely on
 * the granted progress, so their place in the order matters.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Island;
using Pellomar.Game.Models;

namespace Pellomar.Trials;

/// <summary>Every building of the island.</summary>
public static class IslandChapter
{
    public static void Play(Newcomer user)
    {
        user.GoesTo(AbsPageHomeSprite.Island).Sees("island");
        user.Clicks("icon-info").Sees<GestionFicheDialogueLongue>("island-explained").Clicks(Texts.Continue);
        user.Clicks("farm-1").Sees<Fiche_Champis_MineFerme>("new-farm").Closes();

        // Granted, not played: some days of tending.
        user.ComesBack(after: TimeSpan.FromHours(1), meanwhile: () => user.Server.Change(SamplePlayer.WithATendedIsland)).Settles();
        // The return from the absence is followed by a new choice of the island page, before
        // farm-1 is clicked again.
        user.GoesTo(AbsPageHomeSprite.Island).Clicks("farm-1").Clicks("upgrade").Sees<Fiche_Champis_MineFerme>("farm").Closes();
        user.Clicks("castle").Sees<Fiche_Champis_Chateau>("castle").Closes();
        user.Clicks("barracks").Sees<Fiche_Champis_Renforts>("barracks").Clicks("place 0").Clicks<CarteDeck>().Sees("barracks-choice");
        user.Clicks(Texts.ChooseThisFruit).Closes();
        user.Clicks("sceptre").Sees<Fiche_Champis_Sceptre>("training-camp").Clicks(Texts.CollectCopies, then: 3).Closes();
        user.Clicks("pots").Sees<Fiche_Champis_Pots>("greenhouse").Clicks(Texts.OpenPot).Harvests("mushroom-pot").Closes();
        user.Clicks("booster-stall").Clicks<PriceButton>().Sees<FicheAchatBooster>("booster-stall").Closes();
        user.Clicks("my-boosters").Clicks(Texts.UseThisBooster).Sees<FicheMesBoosters>("my-boosters").Closes();
        user.GoesTo(AbsPageHomeSprite.Battle);
    }
}
