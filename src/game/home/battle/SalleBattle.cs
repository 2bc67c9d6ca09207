/*
 * Brings the battle page into the home: it registers the page under Combat, lists its pictures and
 * links two events to it. A forced arena change starts the arena road again, and the end of a
 * pot's opening animation lets the pot refresh itself.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Battle;

/// <summary>The middle page, its pots and the road of the arenas.</summary>
public sealed class SalleBattle : Salle
{
    public override Action[] Oubli => [HomeCombatSprite.Oublier, () => HomeCombatPot.HasToShowInfobulle = false];

    /// <summary>
    /// The card faces are worked out from the arena parameters, which must therefore be loaded
    /// before this list is read.
    /// </summary>
    public override IEnumerable<string> Images =>
    [
        .. Pictures.In("combat"), .. Pictures.In("arenes"), .. Pictures.In("pots"), .. Figurant.Images(FruitNom.Abrico), "effets/bouffee-1",
        .. Archipel.Images,
        .. ParamsJeu.params_arenes.SelectMany(static arene => ItemDefile.CartesDe(arene.num))
            .Select(static carte => FaceDeCarte.Image(carte.id, carte.isChampi())),
    ];

    public override void Enregistrer() => PagesDeLAccueil.Inscrire(AbsPageHomeSprite.Combat, static () => new HomeCombatSprite());

    public override void Brancher()
    {
        ModelJoueur.PassageAreneForce += HomeCombatSprite.stCallDefile;
        AnimationOuverturePot.Finit += HomeCombatPot.ForceMajSiBonEtat;
    }
}
