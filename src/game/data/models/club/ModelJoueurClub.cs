/*
 * Keeps one clan member's record in step with the server. UpdateInfos merges each message into the
 * object, passing the current value as fallback, so a partial message leaves the other fields
 * alone. Listeners of OnChange then read the new state through the properties, whose setters are
 * private.
 */
namespace Pellomar.Game.Models;

/// <summary>
/// The order counts: RangInt is the position plus one, so President gives 1 and Member 4, while a
/// value outside the enum gives 10.
/// </summary>
public enum RangDeClub { President, VicePresident, Elder, Member }

public sealed class ModelJoueurClub : ClanItem
{
    public int no_joueur_club { get; private set; }
    public string? display_pseudo { get; private set; }
    public int display_coupes { get; private set; }
    public RangDeClub rang { get; private set; }

    /// <summary>Stars given to the clan's chest.</summary>
    public int pot_club_etoile { get; private set; }
    public List<int>? pot_club { get; private set; }

    /// <summary>From then on the member may ask for cards again.</summary>
    public int demande_fruit_heure_next { get; private set; }

    /// <summary>Cards given to others.</summary>
    public int fruit_envoye { get; private set; }
    public int membre_du_club_depuis { get; private set; }
    public bool en_ligne { get; private set; }

    public override int Id => no_joueur_club;

    /// <summary>From 1 for the president; up to 2 leads the clan.</summary>
    public int RangInt => Enum.IsDefined(rang) ? (int)rang + 1 : 10;

    public override void UpdateInfos(JsonMap datas)
    {
        no_joueur_club = datas.GetInt("no_joueur_club", no_joueur_club);
        display_pseudo = datas.GetString("display_pseudo", display_pseudo);
        display_coupes = datas.GetInt("display_coupes", display_coupes);
        // A missing or empty word keeps the rank already held, as there is nothing to translate.
        if (datas.GetString("rang") is { Length: > 0 } word) rang = ModelInfoClub.GetRangFromServer(word);
        pot_club_etoile = datas.GetInt("pot_club_etoile", pot_club_etoile);
        pot_club = datas.GetListInt("pot_club") ?? pot_club;
        demande_fruit_heure_next = datas.GetInt("demande_fruit_heure_next", demande_fruit_heure_next);
        fruit_envoye = datas.GetInt("fruit_envoye", fruit_envoye);
        membre_du_club_depuis = datas.GetInt("membre_du_club_depuis", membre_du_club_depuis);
        en_ligne = datas.GetBool("en_ligne", en_ligne);
        // Raised last, so that listeners see the whole update, and also when no value changed.
        OnChange.Invoke();
    }

    /// <summary>The chest to collect; 0 without one.</summary>
    public int GetPotARecolter() => pot_club?.LastOrDefault() ?? 0;
}
