/*
 * Turns a cactus card into its effect on the field. Each power method reads its settings from the
 * card's monFruit, stores the tower percentage as a fraction in a static value, and only then
 * creates the effect, so the value is already there while the effect is being made. That value is
 * shared by both sides: the last card of a kind sets it.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Params;
using static Pellomar.Game.Match.Fight.ControllerCombat;

namespace Pellomar.Game.Match.Units;

// Cards that bring a power instead of a fighter.
public static partial class Fruits
{
    private static FicheFruit Cactus(int num, Action<Fruit_Cactus> pouvoir) =>
        new(num, nameof(Fruit_Cactus), () => new Fruit_Cactus { CallPouvoirCactus = pouvoir }) { Corps = null };

    private static void Tornade(Fruit_Cactus c)
    {
        var p = c.monFruit.Pouvoir<PouvoirTornade>();
        PourcentTour_Tornade = p.pourcent_reduc_tour / 100f;
        CreeMaTornado(c._isLeft, p.pourcentage_recul_air, p.pourcentage_recul_terre, p.duree_etourdissement_sec, c.FloorFruit, p.degats);
    }

    /// <summary>
    /// The floor depends on side and role together: left on the host, or right on a guest, gives
    /// Floor.up; the two mixed cases give Floor.bottom.
    /// </summary>
    private static void Buche(Fruit_Cactus c)
    {
        var p = c.monFruit.Pouvoir<PouvoirBuche>();
        PourcentTour_Buche = p.pourcent_reduc_tour / 100f;
        // It rolls where the enemy's towers stand.
        CreeMaBuche(c._isLeft, p.degats_percants, p.pourcentage_recul_terre, c._isLeft == ParamsPartie.IsHote ? Floor.up : Floor.bottom);
    }

    private static void Chasseur(Fruit_Cactus c)
    {
        var p = c.monFruit.Pouvoir<PouvoirBouleDeCactus>();
        PourcentTour_Chasseur = p.pourcent_reduc_tour / 100f;
        Envoyer(c, p, c.choix ? Engins.AutreChasseur : Engins.Chasseur);
    }

    private static void Helico(Fruit_Cactus c)
    {
        var p = c.monFruit.Pouvoir<PouvoirPiquantsDeCactus>();
        PourcentTour_Helico = p.pourcent_reduc_tour / 100f;
        Envoyer(c, p, Engins.Helico);
    }

    private static void Bombardier(Fruit_Cactus c)
    {
        var p = c.monFruit.Pouvoir<PouvoirBombeDeCactus>();
        PourcentTour_Bombardier = p.pourcent_reduc_tour / 100f;
        Envoyer(c, p, c.choix ? Engins.AutreBombardier : Engins.Bombardier);
    }

    /// <summary>
    /// The target travels in whole hundredths, and the cast cuts off the rest instead of rounding:
    /// 3.456 becomes 345.
    /// </summary>
    private static void Envoyer(Fruit_Cactus cactus, PouvoirDeCactus pouvoir, int engin) =>
        CreeMonAbsInvoc(cactus._isLeft, pouvoir.zone, pouvoir.degats_percants, (int)(cactus.TargetPosition * 100), engin, cactus.FloorFruit);
}
