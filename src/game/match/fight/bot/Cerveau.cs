using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Fight;

/// <summary>
/// Plays one seat of a match. It sees the field from its own side: J2 in the names is itself, J1 the other side, the upper floor the one
/// where its own towers stand, and places are hundredths of a lane unit from its own end.
/// </summary>
public sealed partial class Cerveau
{
    /// <summary>How it likes to play, drawn for each match.</summary>
    public enum Profils
    {
        normal,
        sage,
        bourrin,
        defensive,
        ChopeuseDeTour,
        Patiente,
        Debutant,
    }

    private readonly (bool Cote, int Num) siege;
    private readonly ParamsPartieJoueur joueur;
    private readonly bool entrainement = Quillvexs_Client.type_de_partie == TypeDePartie.entrainement;
    private readonly Profils Profil;
    private float timerrepopAis;
    private float nextPop = 6;

    /// <summary>Seconds with as much nectar as there can be.</summary>
    private float tNect10 = -1;

    /// <summary>With full nectar for this long it plays anything.</summary>
    private float ValRand10 = GameRandom.Between(0.5f, 3.25f);

    public Cerveau((bool Cote, int Num) siege, ParamsPartieJoueur joueur)
    {
        this.siege = siege;
        this.joueur = joueur;
        foreach (var champi in GestionSpells.Slots)
            if ((champi.Moi, 0) == siege) envies.Add(new(champi));

        // Every profile but the beginner's is as likely as the others.
        Profil = entrainement || ParamsPartie.Arene > 4 ? (Profils)GameRandom.Between(0, (int)Profils.Debutant) : Profils.Debutant;
    }

    /// <summary>Told what it thinks at each turn.</summary>
    public static Action<string>? Journal { get; set; }

    private int Nectar => PartieController.GetQuantityElixir(siege);
    private int NectarJ1 => PartieController.Jauge(!siege.Cote).QuantityElixir;
    private int StarJ1 => PartieController.Etoiles(!siege.Cote);
    private int StarJ2 => PartieController.Etoiles(siege.Cote);

    /// <summary>Bounds of the time between two turns, in tenths of a second.</summary>
    private float MinViva => joueur.vivaciteIA?.Min ?? 0;
    private float MaxViva => joueur.vivaciteIA?.Max ?? 0;

    /// <summary>Beginners are spared; other bots are not.</summary>
    private bool Menage => !entrainement && !ControllerCombat.BotDesDeuxCotes && joueur != ControllerCombat.Doublure;

    /// <summary>Trophies of the player it plays against.</summary>
    private int CoupesJ1 => (siege.Cote ? ParamsPartie.PartieAdversaire : ParamsPartie.PartieClient).coupes;

    /// <summary>One frame of its patience.</summary>
    public void GestionTimerAI()
    {
        AvancerChampis();
        tNect10 = Nectar >= JaugeNectar._maxElixir ? tNect10 + Time.Delta : 0;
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

        var pourcent = Nectar * 100 / JaugeNectar._maxElixir;
        return Profil switch
        {
            Profils.sage => J1DetectSage || pourcent >= joueur.rushIA || NectarJ1 < Nectar - 2 || CountJ2 > 1,
            Profils.bourrin => CountJ1 > 0 || pourcent >= joueur.rushIA || NectarJ1 < Nectar - 1 || CountJ2 > 0,
            Profils.defensive => J1DetectSage || pourcent >= joueur.rushIA || CountJ2 > 2,
            Profils.ChopeuseDeTour => J1DetectSage || pourcent >= joueur.rushIA || CountJ2 > 1,
            Profils.Patiente =>
                J1DetectSage || (CountJ2 >= 1 && CountJ2 < CountJ1 + 1) || NectarJ1 < Nectar - 2 || PartieController.TempsRestant < 60
                    || tNect10 > 15,
            _ => CountJ1 > 0 || pourcent >= joueur.rushIA,
        };
    }

    private void GestionDeCreationDesFruits()
    {
        if (GetBestAI() is not { } carte) return;

        MesStacks.MachineAStackAI(carte.num, siege);
        var delai = ModelsFruits.GetFruitByNumAndLvl(carte.num, 1).temps_spawn;
        MultiplayerEventsManager.SendLanceStackIA(
            carte.num, delai + 0.51f, carte.monModel.Level, siege.Cote, siege.Num, Vrai(carte.Floor), carte.pos);
    }

    /// <summary>The card that it wants to play now, if any.</summary>
    private CarteAI? GetBestAI()
    {
        var cartes = new CarteAI[4];
        for (var i = 0; i < cartes.Length; i++)
        {
            if (MesStacks.GetStackAIAtPosCurrent(i + 1, siege) is not { } modele) return null;

            cartes[i] = CalculeAI(modele);
        }

        var carte = GetBestCarte(cartes);
        var joue = VeutJouer(carte);
        Journal?.Invoke(Pensee($"{string.Join("  ", cartes)}  -> {(joue ? $"{carte.monModel.nom} at {carte.pos} on {carte.Floor}" : "waits")}"));
        return joue ? carte : null;
    }

    private string Pensee(string quoi) =>
        FormattableString.Invariant($"{PartieController.TimeFromStart,5:0.0} s  {(siege.Cote ? "J1" : "J2")} {Profil,-14} nectar {Nectar,2}  {quoi}");

    /// <summary>The floor of the field that it calls so.</summary>
    private Floor Vrai(Floor vu) => siege.Cote ? vu.Autre : vu;
}
