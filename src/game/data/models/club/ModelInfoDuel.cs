using Pellomar.Game.Params;

namespace Pellomar.Game.Models;

/// <summary>A match between two players as the others see it: challenge, running match, result, replay.</summary>
public sealed class ModelInfoDuel
{
    public TypeDePartie typeDePartie { get; set; }

    /// <summary>Also names the replay.</summary>
    public string? no_partie { get; set; }
    public int etoilesJ1 { get; set; }
    public int etoilesJ2 { get; set; }
    public ParamsPartieJoueur? j1 { get; set; }
    public ParamsPartieJoueur? j2 { get; set; }

    /// <summary>Where a running match takes place.</summary>
    public InfosGameServer? infos_partie { get; set; }

    /// <summary>-1 without a replay, as <see cref="idArchive"/>.</summary>
    public int serveurArchive { get; set; }
    public int idArchive { get; set; }
    public int heure { get; set; }

    /// <summary>The participant shown as the player's side.</summary>
    public ParamsPartieJoueur? moi { get; private set; }
    public ParamsPartieJoueur? adversaire { get; private set; }
    public int etoilesMoi { get; private set; }
    public int etoilesAdversaire { get; private set; }

    /// <summary>Null without two players.</summary>
    public static ModelInfoDuel? FromDictionary(JsonMap? datas)
    {
        var players = datas.GetRecords("joueurs", j => j);
        if (datas is null || players is not [var first, var second, ..]) return null;

        var duel = new ModelInfoDuel
        {
            typeDePartie = GetTypeDePartieFromServer(datas.GetString("type_de_partie")),
            no_partie = datas.GetString("no_partie"),
            j1 = ParamsPartieJoueur.FromDictionaryResumeJoueurCombat(first),
            j2 = ParamsPartieJoueur.FromDictionaryResumeJoueurCombat(second),
            etoilesJ1 = first.GetInt("resultat_etoiles"),
            etoilesJ2 = second.GetInt("resultat_etoiles"),
            infos_partie = InfosGameServer.FromPHP_partie_en_cours(datas.GetDictionary("partie_en_cours")),
            serveurArchive = datas.GetInt(-1, "adresse_archive", "serveur_de_sauvegarde"),
            idArchive = datas.GetInt(-1, "adresse_archive", "no_sauvegarde"),
            heure = datas.GetInt("heure"),
        };
        duel.SetSides(IsMe(duel.j1) || (duel.j1!.no_clan == ModelJoueur.no_clan && !IsMe(duel.j2)));
        return duel;
    }

    /// <summary>From the participants of a match that is still running.</summary>
    public static ModelInfoDuel FromResumeJoueurCombats(IReadOnlyList<ResumeJoueurCombat> joueurs)
    {
        var duel = new ModelInfoDuel
        {
            j1 = ParamsPartieJoueur.FromResumeJoueurCombat(joueurs[0]),
            j2 = ParamsPartieJoueur.FromResumeJoueurCombat(joueurs[1]),
        };
        duel.RegenereAdversaireMoi();
        return duel;
    }

    /// <summary>None for an unknown word, and for the kinds that only the game itself knows.</summary>
    public static TypeDePartie GetTypeDePartieFromServer(string? type) => TypeFromServer.GetEnum<TypeDePartie>(type) switch
    {
        null or TypeDePartie.tutoriel or TypeDePartie.spectateur or TypeDePartie.replay => TypeDePartie.none,
        { } known => known,
    };

    public bool HasJoueur(int no_joueur) => j1?.no_joueur == no_joueur || j2?.no_joueur == no_joueur;

    /// <summary>The player whose side a spectator follows: the player at this device, or one of the same clan, or the first.</summary>
    public int GetBestToSpectate()
    {
        var (me, club) = (ModelJoueur.IDJoueur, ModelJoueur.no_clan);
        if (HasJoueur(me)) return me;
        return club > 0 && club != j1!.no_clan && club == j2!.no_clan ? j2.no_joueur : j1!.no_joueur;
    }

    public void SetNoJoueurMoi(int no_joueur) => SetSides(j1?.no_joueur == no_joueur);

    public void RegenereAdversaireMoi() => SetNoJoueurMoi(ModelJoueur.IDJoueur);

    /// <summary>Updates the cups of both players from the clan's list of members.</summary>
    public void MajFromClub()
    {
        foreach (var player in new[] { j1, j2 })
            if (player is not null && ModelInfoClub.GetJoueurByID(player.no_joueur) is { } member) player.coupes = member.display_coupes;
    }

    public override string ToString() =>
        $"[ModelInfoDuel]::etoilesJ1: {etoilesJ1}, etoilesJ2: {etoilesJ2}, j1: {j1}, j2: {j2}, "
        + $"serveurArchive: {serveurArchive}, idArchive: {idArchive}";

    private static bool IsMe(ParamsPartieJoueur? player) => player?.no_joueur == ModelJoueur.IDJoueur;

    private void SetSides(bool isPlayer1Me)
    {
        (moi, adversaire) = isPlayer1Me ? (j1, j2) : (j2, j1);
        (etoilesMoi, etoilesAdversaire) = isPlayer1Me ? (etoilesJ1, etoilesJ2) : (etoilesJ2, etoilesJ1);
    }
}
