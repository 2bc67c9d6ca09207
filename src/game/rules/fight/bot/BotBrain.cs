using Pellomar.Game.Flow;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Session;

namespace Pellomar.Game.Fight;

/// <summary>
/// Plays one seat of a match. It sees the field from its own side: J2 in the names is itself, J1 the other side, the upper floor the one
/// where its own towers stand, and places are hundredths of a lane unit from its own end.
/// </summary>
public sealed partial class BotBrain
{
    /// <summary>How it likes to play, drawn for each match.</summary>
    public enum Profile
    {
        normal,
        sage,
        bourrin,
        defensive,
        ChopeuseDeTour,
        Patiente,
        Debutant,
    }

    private readonly (bool Side, int Num) seat;
    private readonly ParamsPartieJoueur player;
    private readonly bool isTraining = Quillvexs_Client.type_de_partie == TypeDePartie.entrainement;
    private readonly Profile profile;
    private float timerrepopAis;
    private float nextPop = 6;

    /// <summary>Seconds with as much nectar as there can be.</summary>
    private float tNect10 = -1;

    /// <summary>With full nectar for this long it plays anything.</summary>
    private float ValRand10 = GameRandom.Between(0.5f, 3.25f);

    public BotBrain((bool Side, int Num) seat, ParamsPartieJoueur player)
    {
        this.seat = seat;
        this.player = player;
        foreach (var mushroom in GestionSpells.Slots)
            if ((mushroom.IsMine, 0) == seat) mushroomPlans.Add(new(mushroom));

        // Every profile but the beginner's is as likely as the others.
        profile = isTraining || ParamsPartie.Arene > 4 ? (Profile)GameRandom.Between(0, (int)Profile.Debutant) : Profile.Debutant;
    }

    /// <summary>Told what it thinks at each turn.</summary>
    public static Action<string>? ThoughtLog { get; set; }

    private int Nectar => PartieController.GetQuantityElixir(seat);
    private int NectarJ1 => PartieController.GetGauge(!seat.Side).QuantityElixir;
    private int StarJ1 => PartieController.GetStars(!seat.Side);
    private int StarJ2 => PartieController.GetStars(seat.Side);

    /// <summary>Bounds of the time between two turns, in tenths of a second.</summary>
    private float MinViva => player.vivaciteIA?.Min ?? 0;
    private float MaxViva => player.vivaciteIA?.Max ?? 0;

    /// <summary>Beginners are spared; other bots are not.</summary>
    private bool ShouldGoEasy => !isTraining && !ControllerCombat.HasBotsOnBothSides && player != ControllerCombat.SubstituteBot;

    /// <summary>Cups of the player it plays against.</summary>
    private int CupsJ1 => (seat.Side ? ParamsPartie.PartieAdversaire : ParamsPartie.PartieClient).coupes;

    /// <summary>Casts mushrooms and plays cards, each when its time has come. Call it in every frame.</summary>
    public void GestionTimerAI()
    {
        UpdateMushrooms();
        tNect10 = Nectar >= NectarGauge._maxElixir ? tNect10 + Time.Delta : 0;
        timerrepopAis += Time.Delta;
        if (timerrepopAis <= nextPop || !HasToPlay()) return;

        timerrepopAis = 0;
        // Beginners get time to think.
        nextPop = GameRandom.Between(MinViva / 10, MaxViva / 10) + Math.Max(0, 3 - ParamsPartie.Arene);
        GestionDeCreationDesFruits();
    }

    private bool HasToPlay()
    {
        if (PartieController.TimeFromStart < 2) return false;

        var percent = Nectar * 100 / NectarGauge._maxElixir;
        return profile switch
        {
            Profile.sage => J1DetectSage || percent >= player.rushIA || NectarJ1 < Nectar - 2 || CountJ2 > 1,
            Profile.bourrin => CountJ1 > 0 || percent >= player.rushIA || NectarJ1 < Nectar - 1 || CountJ2 > 0,
            Profile.defensive => J1DetectSage || percent >= player.rushIA || CountJ2 > 2,
            Profile.ChopeuseDeTour => J1DetectSage || percent >= player.rushIA || CountJ2 > 1,
            Profile.Patiente =>
                J1DetectSage || (CountJ2 >= 1 && CountJ2 < CountJ1 + 1) || NectarJ1 < Nectar - 2 || PartieController.TempsRestant < 60
                    || tNect10 > 15,
            _ => CountJ1 > 0 || percent >= player.rushIA,
        };
    }

    private void GestionDeCreationDesFruits()
    {
        if (GetBestAI() is not { } card) return;

        MesStacks.MachineAStackAI(card.num, seat);
        var delay = ModelsFruits.GetFruitByNumAndLvl(card.num, 1).temps_spawn;
        MultiplayerEventsManager.SendLanceStackIA(
            card.num, delay + 0.51f, card.monModel.Level, seat.Side, seat.Num, RealFloor(card.Floor), card.pos);
    }

    /// <summary>The card that it wants to play now, if any.</summary>
    private CarteAI? GetBestAI()
    {
        var cards = new CarteAI[4];
        for (var i = 0; i < cards.Length; i++)
        {
            if (MesStacks.GetStackAIAtPosCurrent(i + 1, seat) is not { } model) return null;

            cards[i] = CalculeAI(model);
        }

        var card = GetBestCarte(cards);
        var willPlay = ShouldPlay(card);
        ThoughtLog?.Invoke(DescribeThought($"{string.Join("  ", cards)}  -> {(willPlay ? $"{card.monModel.nom} at {card.pos} on {card.Floor}" : "waits")}"));
        return willPlay ? card : null;
    }

    private string DescribeThought(string what) =>
        FormattableString.Invariant($"{PartieController.TimeFromStart,5:0.0} s  {(seat.Side ? "J1" : "J2")} {profile,-14} nectar {Nectar,2}  {what}");

    /// <summary>Translates between the floor as this bot sees it and the real one.</summary>
    private Floor RealFloor(Floor seen) => seat.Side ? seen.Other : seen;
}
