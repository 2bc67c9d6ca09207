using Pellomar.Game.Models;
using static Pellomar.Game.Models.ModelRecompenseEnAttente;

namespace Pellomar.Game.Home.Battle;

/// <summary>The words of the post-match sheet. All that is not a victory is told as a defeat.</summary>
/// <param name="BonusCaption">The caption of the wands' button.</param>
/// <param name="JackpotCaption">The caption of the button for wands and pot together.</param>
public sealed record PostMatchOffer(bool IsVictory, string Title, string Text, int Wands, string BonusCaption, string JackpotCaption)
{
    public static PostMatchOffer GetCurrent(bool withPot)
    {
        if (resultat_en_attente == RecompenseResultat.GAGNE)
        {
            var total = validation__baguettes_a_gagner + magic_point;
            var withoutOffer = Texts.BonusWon.With("nb", magic_point).With("total", total);
            return new(true, Texts.WellDone, withoutOffer, total, Texts.Triple.With("nb", total), Texts.TakeAll);
        }

        var atStake = validation__baguettes_a_recuperer;
        var title = resultat_en_attente == RecompenseResultat.ABANDON ? Texts.Forfeit : Texts.NextTime;
        var text = atStake switch { <= 0 => Texts.NothingLost, 1 => Texts.WandFliesOff, _ => Texts.WandsFlyOff };
        var bonus = (withPot, atStake) switch
        {
            (true, <= 0) => Texts.GetSome,
            (true, _) => Texts.CatchWands,
            (false, <= 0) => Texts.GetWands,
            (false, 1) => Texts.CatchOne,
            (false, _) => Texts.CatchAll,
        };
        text = text.With("nb", atStake).With("bonus", validation__baguettes_a_gagner);
        return new(false, title, text, validation__baguettes_a_gagner, bonus, Texts.TakeAllAfterDefeat);
    }
}
