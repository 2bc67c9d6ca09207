using Pellomar.Game.Match.Units;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using static Pellomar.Common.FruitNom;

namespace Pellomar.Game.Match.Flow;

// In a lesson the hand is dealt from tables, and at times only one card may be played, at a set place.
public static partial class GestionnaireStacks
{
    public const int Libre = -1;

    private const int placeHelico = 3;

    /// <summary>Where the card that is asked for lands, by its slot.</summary>
    private static readonly float[]
        placesLecon1 = [8.07f, 8.51f, 5.63f, 7],
        placesLecon2 = [5.07f, 3.22f, 12.58f, 7],
        placesLecon2Etoile = [6.84f, 6.31f, 12.58f, 7];

    /// <summary>The only slot that may be played, else <see cref="Libre"/>. Scripts wait for it to be free again.</summary>
    public static int BlockForNum { get; set; } = Libre;

    /// <summary>Where a lesson puts the card that it asks for, wherever the finger is.</summary>
    public static float? GetPosCursor => BlockForNum == Libre ? null
        : (ModelJoueur.partie_gagne == 0 ? placesLecon1 : PartieController.StarP1 == 0 ? placesLecon2 : placesLecon2Etoile)[BlockForNum];

    /// <summary>The lesson wants its card over the attackers.</summary>
    public static bool AttendLHelico => BlockForNum == placeHelico;

    /// <summary>No lesson asks for another slot than this one.</summary>
    public static bool valideEnvoit(int id) => BlockForNum == Libre || BlockForNum == id;

    /// <summary>The second hand of a lesson.</summary>
    public static void ReinitSpecialTuto() => InitSpecialTuto(redonne: true);

    /// <param name="numero">Of the slot, from 1 to 4.</param>
    public static void CallMainTuto(int numero)
    {
        if (numero is >= 1 and <= MesStacks.TailleMain && !SlotSpell.handing) TutoMain.Init(numero);
    }

    /// <summary>A hand that shows the only card allowed stays.</summary>
    public static void StopMainsTuto()
    {
        if (BlockForNum == Libre) TutoMain.APlus();
    }

    private static void InitSpecialTuto(bool redonne)
    {
        if (!ModelJoueur.is_tuto) return;

        var premiere = ModelJoueur.partie_gagne == 0;
        MesStacks.Distribuer((premiere, redonne) switch
        {
            (true, false) => [Niveau(fraise), Niveau(Poire), Niveau(Bannane), Niveau(Cassiscinq), Niveau(Myrtille)],
            (true, true) => [Niveau(fraise), Niveau(Poire), Niveau(Bannane), Niveau(Cactushelico), Niveau(Myrtille), Niveau(Cassiscinq)],
            (false, false) => [Niveau(Abrico), Niveau(Manguesol), Niveau(fraise), Niveau(Cassiscinq), Niveau(Poire)],
            (false, true) =>
                [Niveau(Figuecollante), Niveau(Bannanevolante), Niveau(fraise), Niveau(Manguesol), Niveau(Abrico, 4), Niveau(Poire)],
        });
        if (premiere) BlockForNum = redonne ? placeHelico : 0;

        static ModelStack Niveau(int num, int niveau = 1) => new(ModelsFruits.GetFruitByNumAndLvl(num, niveau));
    }

    private static Refus RefusDeLaLecon(int id, Floor voie)
    {
        if (BlockForNum == Libre) return Refus.Aucun;
        if (Tower.IsEnTutoPause) return Refus.PasMaintenant;
        if (!valideEnvoit(id)) return Refus.AutreCarte;

        return AttendLHelico && voie != ReglesDeDepot.VoieAdverse ? Refus.SeulementChezLAdversaire : Refus.Aucun;
    }

    /// <summary>A card is played: the lesson goes on.</summary>
    private static void SuivreLaLecon()
    {
        if (PartieController.PremierTuto && BlockForNum == 0)
            MyrtilleBordure.CallTexteMyrtilleNoBlockage(Textes.TutoCestParti, temps: 2.5f, DelaiInitial: 0.1f);
        if (AttendLHelico) MyrtilleBordure.CallTexteMyrtilleNoBlockage(Textes.TutoBienFait, temps: 2.5f, DelaiInitial: 3);
        if (BlockForNum != Libre) PartieController.IDLEIAS = false;

        BlockForNum = Libre;
        PartieController.HeurePassageElixirMax = -1;
        StopMainsTuto();
    }
}
