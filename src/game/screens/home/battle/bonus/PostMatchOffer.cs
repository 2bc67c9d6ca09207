using Pellomar.Game.Models;
using static Pellomar.Game.Models.ModelRecompenseEnAttente;

namespace Pellomar.Game.Home.Battle;

/// <summary>The words of the post-match sheet. All that is not a victory is told as a defeat.</summary>
/// <param name="BonusCaption">The caption of the wands' button.</param>
/// <param name="AllCaption">That of the button for wands and pot together.</param>
public sealed record PostMatchOffer(bool IsVictory, string Title, string Text, int Wands, string BonusCaption, string AllCaption)
{
    public static PostMatchOffer GetCurrent(bool withPot)
    {
        if (resultat_en_attente == RecompenseResultat.GAGNE)
        {
            var total = validation__baguettes_a_gagner + magic_point;
            var withoutOffer = Textes.BonusWon.With("nb", magic_point).With("total", total);
            return new(true, Textes.WellDone, withoutOffer, total, Textes.Triple.With("nb", total), Textes.TakeAll);
        }

        var atStake = validation__baguettes_a_recuperer;
        var title = resultat_en_attente == RecompenseResultat.ABANDON ? Textes.Forfeit : Textes.NextTime;
        var text = atStake switch { <= 0 => Textes.NothingLost, 1 => Textes.WandFliesOff, _ => Textes.WandsFlyOff };
        var bonus = (withPot, atStake) switch
        {
            (true, <= 0) => Textes.GetSome,
            (true, _) => Textes.CatchWands,
            (false, <= 0) => Textes.GetWands,
            (false, 1) => Textes.CatchOne,
            (false, _) => Textes.CatchAll,
        };
        text = text.With("nb", atStake).With("bonus", validation__baguettes_a_gagner);
        return new(false, title, text, validation__baguettes_a_gagner, bonus, Textes.TakeAllAfterDefeat);
    }
}
