using Pellomar.Game.Home.Battle;
using Pellomar.Game.Hud;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Shop;

// What has been paid for and not validated yet.
public sealed partial class Boutique
{
    private const float retryInterval = 0.1f;

    /// <summary>Each try covers the screen: after an error the player is left in peace for this many seconds.</summary>
    private const int delayAfterError = 60;

    private static readonly List<(Payment Payment, int NotBefore)> PendingPayments = [];
    private static Payment? PendingPaymentRetrying;

    /// <summary>The product is paid for, and the server's final answer is still to come.</summary>
    public static bool IsPending(string? product) => PendingPayments.Exists(pending => pending.Payment.Product == product);

    /// <summary>Sends the first waiting payment again, if the player is at home and nothing else is being bought; then the next.</summary>
    public static void ValidPendingPayments()
    {
        if (m_StoreController is null || PaiementEnValidation is not null || PendingPaymentRetrying is not null || !IsAtHome
            || LancementPartieClient.enCoursJeu)
            return;

        SetTimeout.Remove(ValidPendingPayments);
        var sendable = PendingPayments.FindAll(pending => FindPack(pending.Payment) is not null);
        if (sendable.Count == 0) return;

        var now = ModelPrincipal.GetTimeStamp();

        // A delivery reads the last answer, so the one on the screen must be over first.
        if (sendable.Find(pending => pending.NotBefore <= now).Payment is not { } payment || AnimationOuverturePot.IsInProgress)
        {
            SetTimeout.Add(ValidPendingPayments, Math.Max(1, sendable.Min(pending => pending.NotBefore) - now));
            return;
        }

        PendingPaymentRetrying = payment;
        ScreenLoader.ShowOverlay(boutique: true);
        Validate(payment, FindPack(payment)!, () => OnPendingComplete(payment));
    }

    /// <summary>The pack that a payment is for; null if anything is missing that its validation needs.</summary>
    private static ParamOffreGem? FindPack(Payment payment) =>
        payment is { Receipt.Length: > 0, Transaction.Length: > 0 }
            && ModelPaiements.WithID_All(payment.Product) is { currency.Length: > 0 } pack
            ? pack
            : null;

    private static void OnPendingComplete(Payment payment)
    {
        ScreenLoader.HideOverlay(boutique: true);
        PendingPaymentRetrying = null;
        HandleReply(payment);
        ScheduleRetry();
        if (!IsAccepted) return;

        TrackPurchase();
        DeliverWithoutCallback(payment.Product);
    }

    private static void ScheduleRetry()
    {
        if (PendingPayments.Count > 0) SetTimeout.Add(ValidPendingPayments, retryInterval);
    }

    private static void AddPending(Payment payment, int notBefore = 0)
    {
        if (payment.Product != "" && !IsPending(payment.Product)) PendingPayments.Add((payment, notBefore));
    }

    private static void RemovePending(Payment payment) =>
        PendingPayments.RemoveAll(pending => pending.Payment.Product == payment.Product);

    private static void Postpone(Payment payment)
    {
        var isRetryRequested = FromValidePaiementMobile.status_achat_offre == StatusAchatOffre.must_retry;
        RemovePending(payment);
        AddPending(payment, ModelPrincipal.GetTimeStamp() + (isRetryRequested ? FromValidePaiementMobile.delai_must_retry : delayAfterError));
    }
}
