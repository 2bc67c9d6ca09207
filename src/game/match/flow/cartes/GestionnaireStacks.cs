using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Session;

namespace Pellomar.Game.Match.Flow;

/// <summary>Why a card may not be played there, or not now.</summary>
public enum Refus
{
    Aucun,
    PasChezLAdversaire,
    SeulementChezLAdversaire,
    PasAssezDeNectar,

    /// <summary>A lesson asks for another card.</summary>
    AutreCarte,

    /// <summary>The match, a lesson or the last play of that slot has to go on first.</summary>
    PasMaintenant,
}

/// <summary>The plays of this player's hand.</summary>
public static partial class GestionnaireStacks
{
    /// <summary>Seconds after which a card comes back whose play the match has not confirmed.</summary>
    private const float attenteMax = 3;

    private static readonly (ModelStack? Carte, float Retour)[] jouees = new (ModelStack?, float)[MesStacks.TailleMain];

    /// <summary>Deals the cards of a new match.</summary>
    public static void InitStacks()
    {
        Array.Clear(jouees);
        MesStacks.InitStackMachine();
        InitSpecialTuto(redonne: false);
    }

    /// <summary>False from a play until the match has brought the next card: the slot is empty, and refuses the finger.</summary>
    public static bool CanAfficher(int id) => Carte(id) != jouees[id].Carte || Time.Now >= jouees[id].Retour;

    /// <summary>What the match takes for the card at that place; -1 when there is none.</summary>
    public static int GetstackPrice(int id, bool discount) => Carte(id)?.getprix(discount) ?? -1;

    /// <summary>What speaks against playing a card on that floor, its price last of all.</summary>
    public static Refus CheckCanLance(int id, Floor voie)
    {
        if (Carte(id) is not { } stack || !CanAfficher(id) || TutoPopUp.CantPlacer) return Refus.PasMaintenant;
        if (RefusDeLaLecon(id, voie) is not Refus.Aucun and var refus) return refus;
        if (!ReglesDeDepot.Permis(stack.StackFruit.num, voie))
            return voie == ReglesDeDepot.SaVoie ? Refus.SeulementChezLAdversaire : Refus.PasChezLAdversaire;

        return stack.isFull ? Refus.Aucun : Refus.PasAssezDeNectar;
    }

    /// <summary>Plays a card: its fighters come to that place of the lane, counted from the own side's end.</summary>
    public static Refus Jouer(int id, Floor voie, float x)
    {
        if (CheckCanLance(id, voie) is not Refus.Aucun and var refus) return refus;

        var stack = Carte(id)!;
        var fruit = stack.StackFruit;
        var posX = (int)((GetPosCursor ?? x) * 100);
        var soldes = PartieController.SoldesJ1;
        SuivreLaLecon();
        jouees[id] = (stack, Time.Now + attenteMax);

        // A play names the floor from the other side. Inside this call the hand may move on.
        var action = MultiplayerEventsManager.SendLanceStack(id, stack.Price, choixJoueur: true, voie.Autre, -1, posX, soldes);
        if (soldes) PartieController.nbUseSoldesJ1--;
        ControllerCombat.CreerFruitPlayer(
            fruit.num, fruit.temps_spawn, fruit.Level, fromspell: false, joueur_local: true, action, ChoixJoueur: true, posX, voie);
        MajDiscount();
        return Refus.Aucun;
    }

    /// <summary>For the sessions that decide the match: the play is paid, the next card comes.</summary>
    public static void LanceStack(int id)
    {
        if (Carte(id) is not null) MesStacks.MachineAStack(id);
    }

    /// <summary>The match tells the order of the cards: the hand, then those to come.</summary>
    public static void ReinitStacks(IReadOnlyList<int> id_Stack) => MesStacks.Reorganisation(id_Stack);

    /// <summary>The order of the cards of another seat.</summary>
    public static List<int> CreateListStacksAdv((bool OwnTeam, int Index) joueur) => MesStacks.listeFruitsAdvSync(joueur);

    /// <summary>The number of cheaper plays has changed.</summary>
    public static void MajDiscount() => EvenementsDePartie.ChangerLesPrix();

    /// <summary>The fighters of a play are on the field.</summary>
    public static void DoPopStackFini() => EvenementsDePartie.FinirUnCoup();

    private static ModelStack? Carte(int id) => id is >= 0 and < MesStacks.TailleMain ? MesStacks.Main[id] : null;
}
