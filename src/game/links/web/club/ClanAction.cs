namespace Pellomar.Game.Web;

/// <summary>One kind of clan action: its event, what the answers mean, and who waits for the next one.</summary>
/// <typeparam name="T">Its outcomes. An outcome has the same name in every enumeration that has it, though not the same number.</typeparam>
/// <param name="error">The number that the player reads after a refusal that this action does not know.</param>
internal sealed class ClanAction<T>(string eventName, int error, params (ClanRefusal Id, T Result)[] refusals) where T : struct, Enum
{
    /// <summary>Stands for the seconds to wait where the server has named none.</summary>
    public const int NoWait = -1;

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

    public string Event => eventName;

    /// <summary>The action waits for the clan's room; otherwise the connection is enough.</summary>
    public bool NeedsRoom { get; init; } = true;

    /// <summary>
    /// For an action that is answered by a word of <see cref="Admission"/>: the error after a word that it does not know.
    /// </summary>
    public int? UnknownWordError { get; init; }

    /// <summary>The word by which the report of an unknown refusal begins.</summary>
    public string ErrorLabel { get; init; } = "ERREUR";

    /// <summary>Takes the outcome and the seconds to wait.</summary>
    public Action<T, int>? Completion { get; set; }

    public T Succeeded { get; } = Enum.Parse<T>("action_ok");

    public T Impossible { get; } = Enum.Parse<T>("action_impossible");

    public T Busy => Enum.Parse<T>("autre_action_en_cours");

    /// <summary>Null after an answer that makes no sense: the game then starts again.</summary>
    public (T Result, int Waiting)? Read(ClanEvent reply)
    {
        if (!reply.Status.sucess)
        {
            foreach (var (id, result) in refusals)
                if ((int)id == reply.Status.err_code) return (result, NoWait);

            ComportementErreurs.ResetGameFromError($"[ActionsClub] {ErrorLabel} {eventName}_moi: {reply.Raw}", error);
            return null;
        }

        if (UnknownWordError is not { } unknownWordError) return (Succeeded, 0);

        var word = reply.Room.GetString("status") ?? "";
        if (Enum.TryParse<T>(admissions.GetValueOrDefault(word), out var admission)) return (admission, reply.Room.GetInt("attente"));

        ComportementErreurs.ResetGameFromError($"[ActionsClub] {eventName}_moi status inconnu: {word}", unknownWordError);
        return null;
    }
}
