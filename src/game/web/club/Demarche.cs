namespace Pellomar.Game.Web;

/// <summary>One kind of clan action: its event, what the answers mean, and who waits for the next one.</summary>
/// <typeparam name="T">Its outcomes. An outcome has the same name in every enumeration that has it, though not the same number.</typeparam>
/// <param name="erreur">The number that the player reads after a refusal that this action does not know.</param>
internal sealed class Demarche<T>(string evenement, int erreur, params (ClanRefusal Id, T Resultat)[] refus) where T : struct, Enum
{
    /// <summary>Stands for the seconds to wait where the server has named none.</summary>
    public const int SansAttente = -1;

    private static readonly Dictionary<string, string> admissions = new()
    {
        [Admission.Granted] = "action_ok",
        [Admission.BarredFromClans] = "interdit_de_club",
        [Admission.BarredFromThisClan] = "banni",
        [Admission.UnderReview] = "en_deliberation",
        [Admission.TooFewCups] = "coupe_insuffisantes",
        [Admission.Full] = "club_plein",
        [Admission.HasClan] = "deja_dans_un_club",
        [Admission.HasApplied] = "autre_demande_en_cours",
        [Admission.AlreadyInvited] = "autre_invite_en_cours",
        [Admission.Inactive] = "joueur_innactif",
        [Admission.NotInvited] = "invite_non_trouve",
    };

    public string Evenement => evenement;

    /// <summary>The action waits for the clan's room; otherwise the connection is enough.</summary>
    public bool AuSalon { get; init; } = true;

    /// <summary>
    /// For an action that is answered by a word of <see cref="Admission"/>: the error after a word that it does not know.
    /// </summary>
    public int? ErreurDeMot { get; init; }

    /// <summary>The word by which the report of an unknown refusal begins.</summary>
    public string Alerte { get; init; } = "ERREUR";

    /// <summary>Takes the outcome and the seconds to wait.</summary>
    public Action<T, int>? Completion { get; set; }

    public T Reussi { get; } = Enum.Parse<T>("action_ok");

    public T Impossible { get; } = Enum.Parse<T>("action_impossible");

    public T Occupe => Enum.Parse<T>("autre_action_en_cours");

    /// <summary>Null after an answer that makes no sense: the game then starts again.</summary>
    public (T Resultat, int Attente)? Lire(ReponseDeClub reponse)
    {
        if (!reponse.Statut.sucess)
        {
            foreach (var (id, resultat) in refus)
                if ((int)id == reponse.Statut.err_code) return (resultat, SansAttente);

            ComportementErreurs.ResetGameFromError($"[ActionsClub] {Alerte} {evenement}_moi: {reponse.Brut}", erreur);
            return null;
        }

        if (ErreurDeMot is not { } erreurDeMot) return (Reussi, 0);

        var mot = reponse.Salon.GetString("status") ?? "";
        if (Enum.TryParse<T>(admissions.GetValueOrDefault(mot), out var admission)) return (admission, reponse.Salon.GetInt("attente"));

        ComportementErreurs.ResetGameFromError($"[ActionsClub] {evenement}_moi status inconnu: {mot}", erreurDeMot);
        return null;
    }
}
