using Pellomar.Game.Home.Battle;
using Pellomar.Game.Match.Hud;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Shop;

// What has been paid for and not validated yet.
public sealed partial class Boutique
{
    private const float entreDeuxPassages = 0.1f;

    /// <summary>Each try covers the screen: after an error the player is left in peace for this many seconds.</summary>
    private const int repitApresErreur = 60;

    private static readonly List<(Paiement Paiement, int PasAvant)> PendingPayments = [];
    private static Paiement? PendingPaymentRetrying;

    /// <summary>That product is paid for, and the server has not had its last word.</summary>
    public static bool EstEnAttente(string? produit) => PendingPayments.Exists(attente => attente.Paiement.Produit == produit);

    /// <summary>Sends the first waiting payment again, if the player is at home and nothing else is being bought; then the next.</summary>
    public static void ValidPendingPayments()
    {
        if (m_StoreController is null || PaiementEnValidation is not null || PendingPaymentRetrying is not null || !AlAccueil
            || LancementPartieClient.enCoursJeu)
            return;

        SetTimeout.Remove(ValidPendingPayments);
        var complets = PendingPayments.FindAll(attente => PackDe(attente.Paiement) is not null);
        if (complets.Count == 0) return;

        var maintenant = ModelPrincipal.GetTimeStamp();

        // A delivery reads the last answer, so the one on the screen must be over first.
        if (complets.Find(attente => attente.PasAvant <= maintenant).Paiement is not { } paiement || AnimationOuverturePot.EnCours)
        {
            SetTimeout.Add(ValidPendingPayments, Math.Max(1, complets.Min(attente => attente.PasAvant) - maintenant));
            return;
        }

        PendingPaymentRetrying = paiement;
        ScreenLoader.ShowOverlay(boutique: true);
        Valider(paiement, PackDe(paiement)!, () => OnPendingComplete(paiement));
    }

    /// <summary>Null unless there is all that a validation takes.</summary>
    private static ParamOffreGem? PackDe(Paiement paiement) =>
        paiement is { Recu.Length: > 0, Transaction.Length: > 0 }
            && ModelPaiements.WithID_All(paiement.Produit) is { currency.Length: > 0 } pack
            ? pack
            : null;

    private static void OnPendingComplete(Paiement paiement)
    {
        ScreenLoader.HideOverlay(boutique: true);
        PendingPaymentRetrying = null;
        Conclure(paiement);
        PrevoirUnPassage();
        if (!Accepte) return;

        CompterLaVente();
        LivrerSansAcheteur(paiement.Produit);
    }

    private static void PrevoirUnPassage()
    {
        if (PendingPayments.Count > 0) SetTimeout.Add(ValidPendingPayments, entreDeuxPassages);
    }

    private static void AddPending(Paiement paiement, int pasAvant = 0)
    {
        if (paiement.Produit != "" && !EstEnAttente(paiement.Produit)) PendingPayments.Add((paiement, pasAvant));
    }

    private static void RemovePending(Paiement paiement) =>
        PendingPayments.RemoveAll(attente => attente.Paiement.Produit == paiement.Produit);

    private static void Repousser(Paiement paiement)
    {
        var aLaDemande = FromValidePaiementMobile.status_achat_offre == StatusAchatOffre.must_retry;
        RemovePending(paiement);
        AddPending(paiement, ModelPrincipal.GetTimeStamp() + (aLaDemande ? FromValidePaiementMobile.delai_must_retry : repitApresErreur));
    }
}
