/*
 * Founds a clan with one request, whose reply is handled in two steps that share NoClub.
 * FromServiceCreeationClub, reached through ClanQueries.ReadNewClan, reads the reply and stores
 * the new number; HandleReply then gets no data and judges success by NoClub alone. The first step
 * must therefore run before the second.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>Founds a clan.</summary>
public static class CreationDeClan
{
    private const int defaultWait = 10;

    private static Action? OnClubCreationSuccess;
    private static Action<int>? OnClubCreationFail;

    /// <summary>The clan that the last reply has founded; 0 when it has founded none.</summary>
    public static int NoClub { get; private set; }

    public static void Creer(
        string NomClub, int FondLogoClub, int IconeLogoClub, string DescClub, int CoupesClub, TypeDeClub ClubOuvert, string? IsoPays,
        Action? onSuccess, Action<int>? onFail)
    {
        // Cleared before sending, or the number from an earlier founding would make a refused one
        // look like a success.
        NoClub = 0;
        OnClubCreationSuccess = onSuccess;
        OnClubCreationFail = onFail;
        ControllerExternalData.SendAction(new PHP_Club_CreerClub
        {
            club_nom = NomClub,
            club_logo_fond = FondLogoClub,
            club_logo_icone = IconeLogoClub,
            club_description = DescClub,
            club_coupes_min = CoupesClub,
            club_ouvert = ModelInfoClub.ToTypeClubServer(ClubOuvert),
            IsoPays = IsoPays,
            callback_empty = HandleReply,
        });
    }

    /// <summary>False when the reply makes no sense.</summary>
    public static bool FromServiceCreeationClub(JsonMap service)
    {
        switch (service.GetString("etat"))
        {
            case Admission.BarredFromClans:
                // The reply is understood, hence true, but NoClub stays 0, so HandleReply calls
                // onFail. Without an attente the message names a wait of 10.
                var wait = Texte.ToCoCTimeNoSec(service.GetInt("attente", defaultWait));
                WebScreens.Current?.ShowMessage(Texts.CreateClanWait.Replace("{temps}", wait));
                return true;

            case Admission.Granted:
                // A missing number reads as 0, and a granted reply without one counts as
                // senseless.
                NoClub = service.GetInt(0, "info_club", "club_no");
                return NoClub > 0;

            default:
                return false;
        }
    }

    internal static void Forget()
    {
        NoClub = 0;
        OnClubCreationSuccess = null;
        OnClubCreationFail = null;
    }

    private static void HandleReply()
    {
        if (NoClub <= 0)
        {
            Completion.Take(ref OnClubCreationFail)?.Invoke(0);
            return;
        }

        // The number is set before the reconnection and before onSuccess, so both already find the
        // player in the new clan.
        ModelJoueur.no_clan = NoClub;
        MasterSocketIO.Reconnect();
        Completion.Take(ref OnClubCreationSuccess)?.Invoke();
    }
}
