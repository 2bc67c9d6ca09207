using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Clan;

/// <summary>The sheets of other rooms that the clan's screens open.</summary>
public static class LiensDuClan
{
    /// <summary>A player's profile: who, the clan if it is at hand, and what follows its closing.</summary>
    public static Action<ResultatRechercheClub_InfoJoueur, ResultatRechercheClub?, Action[]>? AfficherFicheJoueur { get; set; }

    /// <summary>A clan's sheet, and what follows its closing.</summary>
    public static Action<ResultatRechercheClub, Action[]>? AfficherClub { get; set; }

    /// <summary>The details of the clan in that sheet have come.</summary>
    public static Action? AfficherInfos { get; set; }

    public static Action? CallCacherClub { get; set; }

    /// <summary>The clan's sheet steps aside for the message to the clan.</summary>
    public static Action? CloseForMessage { get; set; }

    public static Action? DoReshowClub { get; set; }

    public static Action<ModelInfoDuel>? AfficherFicheInfosCombat { get; set; }
}
