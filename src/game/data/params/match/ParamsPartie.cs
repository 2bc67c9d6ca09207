using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Params;

/// <summary>The match about to be played, watched or replayed: who is on which side, and which side is ours.</summary>
public static class ParamsPartie
{
    private const int defaultMushroomDelay = 30;
    private const int defaultLessonDuration = 300;

    /// <summary>The player from whose side a replay is shown; else -1.</summary>
    public static int ForSpectator { get; set; } = -1;

    /// <summary>In seconds.</summary>
    public static int DureePartie { get; } = 180;

    /// <summary>Seconds until the opponent's mushrooms are shown. Bots cast none before, and the lessons point at none.</summary>
    public static int DureeCacheChampi { get; set; } = defaultMushroomDelay;

    /// <summary>A set-up was read completely.</summary>
    public static bool IsReady { get; private set; }

    /// <summary>"ia": against the bot.</summary>
    public static string? type { get; private set; }
    public static int IDAction { get; private set; }
    public static ParamsPartieJoueur? profil_ia { get; private set; }

    /// <summary>The bot plays badly on purpose.</summary>
    public static bool IsIaNiaise { get; set; }
    public static bool PartieDoubleFloor { get; set; }
    public static int TolDist { get; set; }

    /// <summary>Two against two.</summary>
    public static bool IsPartieDouble { get; set; }

    /// <summary>Our place on our side.</summary>
    public static int NumCeJoueur { get; set; }
    public static ParamsPartieJoueur[] joueurs_hote { get; private set; } = [];
    public static ParamsPartieJoueur[] joueurs_invite { get; private set; } = [];

    /// <summary>We are on the host's side.</summary>
    public static bool IsHote { get; set; }

    public static ParamsPartieJoueur[] PartiesClient => IsHote ? joueurs_hote : joueurs_invite;
    public static ParamsPartieJoueur[] PartiesAdversaire => IsHote ? joueurs_invite : joueurs_hote;
    public static ParamsPartieJoueur PartieClient => PartiesClient[NumCeJoueur];
    public static ParamsPartieJoueur PartieAdversaire => PartiesAdversaire[0];

    /// <summary>The place of our team-mate.</summary>
    public static int NumPasCeJoueur => NumCeJoueur == 0 ? 1 : 0;

    /// <summary>Seconds of a lesson; its launcher says.</summary>
    public static int DureePartieTuto { get; set; } = defaultLessonDuration;

    /// <summary>The kind of match that was launched; the set-up may name another.</summary>
    public static TypeDePartie CurrentType { get; set; } = TypeDePartie.none;

    public static int Arene => CurrentType == TypeDePartie.entrainement ? 0 : PartieClient.arene;
    public static bool isReplay => CurrentType == TypeDePartie.replay;
    public static float TolDistSized => TolDist.ToDist();

    /// <summary>We are one of the players.</summary>
    public static bool HasMe => joueurs_hote.Concat(joueurs_invite).Any(IsMe);

    private static int ViewerId => ForSpectator > 0 ? ForSpectator : ModelJoueur.IDJoueur;

    public static int LvlCarteAdversaireByNum(int num) => PartieAdversaire.GetLvlByNum(num);

    public static void FromDictionary(JsonMap? datas)
    {
        if (datas is null) throw new MyException("[ParamsPartie] FromDictionnary: datas null");

        PartieDoubleFloor = true;
        type = datas.GetString("type");
        profil_ia = ParamsPartieJoueur.FromDictionary_IA(datas.GetDictionary("profil_ia"));
        IsIaNiaise = datas.GetBool("niaise");

        var players = ReadPlayers(datas);
        var perSide = players.Length / 2;
        IsPartieDouble = perSide == 2;
        joueurs_hote = players[..perSide];
        joueurs_invite = players[perSide..];
        ModelsFruits.Populate();

        for (var i = 0; i < players.Length; i++)
        {
            if (!IsMe(players[i])) continue;

            // A bot with our number does not make us the host. A spectator stays on the same side as before.
            if (i >= perSide) IsHote = false;
            else if (!players[i].isIA) IsHote = true;
            NumCeJoueur = i % perSide;
        }

        IDAction = datas.GetInt(IsHote ? "idActionHote" : "idActionInvite");
        IsReady = true;
    }

    /// <summary>Shows a recorded duel, from the side of <see cref="ForSpectator"/>.</summary>
    public static void FromReplay(ModelInfoDuel duel)
    {
        if (duel is not { j1: { } j1, j2: { } j2 }) throw new MyException("[ParamsPartie] FromReplay: a player is missing");

        PartieDoubleFloor = true;
        joueurs_hote = [j1];
        joueurs_invite = [j2];
        ModelsFruits.Populate();
        if (j1.no_joueur == ForSpectator) IsHote = true;
        if (j2.no_joueur == ForSpectator) IsHote = false;
        NumCeJoueur = 0;
    }

    /// <summary>Gives the guest the deck of the tutorial.</summary>
    public static void FromTuto()
    {
        joueurs_invite[0].SetTuto();
        ModelsFruits.Populate();
    }

    public static void Reset()
    {
        IsReady = false;
        IsHote = false;
        ForSpectator = -1;
        NumCeJoueur = 0;
        joueurs_hote = [];
        joueurs_invite = [];
        ModelsFruits.Populate();
    }

    /// <summary>Also what <see cref="Reset"/> leaves for the next match.</summary>
    public static void Forget()
    {
        Reset();
        CurrentType = TypeDePartie.none;
        type = null;
        profil_ia = null;
        IDAction = TolDist = 0;
        IsIaNiaise = PartieDoubleFloor = IsPartieDouble = false;
        DureeCacheChampi = defaultMushroomDelay;
        DureePartieTuto = defaultLessonDuration;
    }

    private static bool IsMe(ParamsPartieJoueur player) => player.no_joueur == ViewerId;

    private static ParamsPartieJoueur[] ReadPlayers(JsonMap data)
    {
        var list = data.GetList("joueur") ?? throw Error("pas de liste de joueur");
        if (list.Count is not (1 or 2 or 4))
            throw Error(list.Count == 0 ? "liste de joueurs vide" : $"Cas impossible : partie a {list.Count} joueurs");

        return [.. list.Concat(list.Count == 1 ? [null] : []).Select(Read)];

        // Anything that is not a player stands for the bot.
        ParamsPartieJoueur Read(object? player) => player is JsonMap map ? ParamsPartieJoueur.FromDictionary(map)!
            : type == "ia" && profil_ia is not null ? profil_ia
            : throw Error($"joueur 0 pas dico, pas int ou pas profil_ia - joueur:{player} - profil_ia:{profil_ia} - type:{type}");

        MyException Error(string message) => new($"[ParamsPartie] FromDictionnary: {message} {SecretMask.Write(data)}");
    }
}
