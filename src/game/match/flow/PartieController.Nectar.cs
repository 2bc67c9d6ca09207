namespace Pellomar.Game;

// The nectar of all players of the match, one gauge each.
public sealed partial class PartieController
{
    public static JaugeNectar JaugeJ1 { get; } = new();
    public static JaugeNectar JaugeJ2 { get; } = new();

    /// <summary>The partners in a match of two against two. Their nectar changes only by what the match tells.</summary>
    public static JaugeNectar JaugeAlly2 { get; } = new();
    public static JaugeNectar JaugeAdv2 { get; } = new();

    /// <summary>The lower price for each normal price.</summary>
    public static List<int> Discounts { get; } = [];

    public static int _quantityElixir { get => JaugeJ1.Nectar; set => JaugeJ1.Nectar = value; }
    public static int _quantityElixirJ2 { get => JaugeJ2.Nectar; set => JaugeJ2.Nectar = value; }
    public static bool SoldesJ1 => JaugeJ1.Soldes > 0;
    public static int nbUseSoldesJ1 { get => JaugeJ1.Soldes; set => JaugeJ1.Soldes = value; }
    public static int nbUseSoldesJ2 { get => JaugeJ2.Soldes; set => JaugeJ2.Soldes = value; }

    public static JaugeNectar Jauge(bool isleft) => isleft ? JaugeJ1 : JaugeJ2;

    /// <summary>The gauge of a player: own team or not, and his place in it.</summary>
    public static JaugeNectar? Jauge((bool OwnTeam, int Index) joueur) => joueur switch
    {
        { Index: < 0 or > 1 } => null,
        (true, var index) => index == ParamsPartie.NumCeJoueur ? JaugeJ1 : JaugeAlly2,
        (false, 0) => JaugeJ2,
        _ => JaugeAdv2,
    };

    public static int GetQuantityElixir((bool, int) joueur) => Jauge(joueur)?.Nectar ?? 0;

    public static int PrixSolde(int prix) => prix < Discounts.Count ? Discounts[prix] : prix;

    /// <summary>What a card costs a player now.</summary>
    public static int Prix(int prix, (bool, int) joueur) => Jauge(joueur) is { Soldes: > 0 } ? PrixSolde(prix) : prix;

    public static void SetQuantityElixir((bool, int) joueur, int q)
    {
        if (Jauge(joueur) is { } jauge) jauge.Nectar = q;
    }

    private static bool PremierTuto => Quillvexs_Client.type_de_partie == TypeDePartie.tutoriel && ModelJoueur.partie_gagne == 0;

    private static void InitialiserNectar()
    {
        foreach (var jauge in new[] { JaugeJ1, JaugeJ2, JaugeAlly2, JaugeAdv2 })
            jauge.Preparer(PremierTuto ? JaugeNectar.Max : 7, 1 / ParamNectar.normal);

        if (ParamNectar.last_minute_fromPouvoir == 0) ParamNectar.Booster(ParamsJeu.GetPouvoir<PouvoirNectar>(2));
        Discounts.Clear();
        Discounts.AddRange(ParamsJeu.GetPouvoir<PouvoirDiscount>(25).discount);
    }

    private static void AvancerNectar()
    {
        if (!_partieLancee) return;

        Avancer(JaugeJ1);
        Avancer(JaugeJ2);
    }

    private static void Avancer(JaugeNectar jauge)
    {
        if (jauge.Nectar >= JaugeNectar.Max) return;

        // Elsewhere the last rate received holds.
        if (MultiplayerEventsManager.IsGameServer) jauge.ParUnite = ParUnite(jauge);
        jauge.Avancer(MultiplayerEventsManager.IsModeLag() ? 0 : Time.Delta);
    }

    /// <summary>Seconds for one unit. In the first lesson the player has a pace of his own, and the opponent's never changes.</summary>
    private static float ParUnite(JaugeNectar jauge)
    {
        if (!ModelJoueur.SpeedNectar) return 1 / Debit(jauge.Boost);
        if (jauge != JaugeJ1) return jauge.ParUnite;
        if (!TutoPopUp.TutoNectarDone) return 1 / ParamNectar.last_minute_fromPouvoir;

        return jauge.Boost ? 0.675f / ParamNectar.last_minute_fromPouvoir : 1 / Debit(false);
    }

    private static float Debit(bool boost) => (boost, TimeSoonOver) switch
    {
        (false, false) => ParamNectar.normal,
        (false, true) => ParamNectar.last_minute,
        (true, false) => ParamNectar.normal_fromPouvoir,
        (true, true) => ParamNectar.last_minute_fromPouvoir,
    };

    private static void CheckChangementNectar()
    {
        Envoyer(JaugeJ1, true, ParamsPartie.NumCeJoueur);
        Envoyer(JaugeJ2, false, 0);
        if (!ParamsPartie.IsPartieDouble) return;

        Envoyer(JaugeAlly2, true, ParamsPartie.NumPasCeJoueur);
        Envoyer(JaugeAdv2, false, 1);
    }

    private static void Envoyer(JaugeNectar jauge, bool isleft, int num)
    {
        if (!jauge.AChange) return;

        MultiplayerEventsManager.SendMajJauge(isleft, num, jauge.Boost, jauge.EstGelee, (short)jauge.Nectar, jauge.Fantome, jauge.ParUnite);
        jauge.NoterEnvoi();
    }

    /// <summary>What the match says about a gauge holds.</summary>
    public static void DoMajJauge(bool isleft, int index, bool isBoost, bool isGel, int nectarActu, float factu, float gainNectar)
    {
        var jauge = ParamsPartie.IsPartieDouble ? Jauge((isleft, index)) : Jauge(isleft);
        if (jauge is null) return;

        (jauge.Boost, jauge.Nectar, jauge.Fantome, jauge.ParUnite) = (isBoost, nectarActu, factu, gainNectar);
        if (!MultiplayerEventsManager.IsGameServer) jauge.Gel = isGel ? 100 : 0;
    }
}
