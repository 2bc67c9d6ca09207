using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Island;
using Pellomar.Game.Models;

namespace Pellomar.Trials;

/// <summary>Every building of the island.</summary>
public static class IslandChapter
{
    public static void Play(Newcomer she)
    {
        she.GoesTo(AbsPageHomeSprite.Island).Sees("island");
        she.Clicks("icon-info").Sees<GestionFicheDialogueLongue>("island-explained").Clicks(Texts.Continue);
        she.Clicks("farm-1").Sees<Fiche_Champis_MineFerme>("new-farm").Closes();

        // Granted, not played: some days of tending.
        she.ComesBack(after: TimeSpan.FromHours(1), meanwhile: () => she.Server.Change(Someone.WithATendedIsland)).Settles();
        she.GoesTo(AbsPageHomeSprite.Island).Clicks("farm-1").Clicks("upgrade").Sees<Fiche_Champis_MineFerme>("farm").Closes();
        she.Clicks("castle").Sees<Fiche_Champis_Chateau>("castle").Closes();
        she.Clicks("barracks").Sees<Fiche_Champis_Renforts>("barracks").Clicks("place 0").Clicks<CarteDeck>().Sees("barracks-choice");
        she.Clicks(Texts.ChooseThisFruit).Closes();
        she.Clicks("sceptre").Sees<Fiche_Champis_Sceptre>("training-camp").Clicks(Texts.CollectCopies, then: 3).Closes();
        she.Clicks("pots").Sees<Fiche_Champis_Pots>("greenhouse").Clicks(Texts.OpenPot).Harvests("mushroom-pot").Closes();
        she.Clicks("booster-stall").Clicks<PriceButton>().Sees<FicheAchatBooster>("booster-stall").Closes();
        she.Clicks("my-boosters").Clicks(Texts.UseThisBooster).Sees<FicheMesBoosters>("my-boosters").Closes();
        she.GoesTo(AbsPageHomeSprite.Battle);
    }
}
