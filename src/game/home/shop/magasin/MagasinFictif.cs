/*
 * Stands in for a platform store, with the player's answer to a dialogue in place of a payment.
 * Demarrer loads the prices and hands open payments to the listener, Acheter asks the question,
 * and Payer records the payment and passes it on. It stays in the settings until the listener
 * returns true or calls Terminer.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Shop;

/// <summary>A store that takes no money: it shows prices, asks, and writes a receipt. It opens only for a server that takes those.</summary>
public sealed class MagasinFictif : IMagasinDePlateforme
{
    private const string devise = "EUR";

    private Dictionary<string, int> centimes = [];
    private IEcouteurDuMagasin? ecouteur;
    private Dialogue? question;

    public IReadOnlyList<ProduitBoutique> Produits => [.. centimes.Select(prix => Decrire(prix.Key, prix.Value / 100m))];

    /// <summary>Paid and not finished. They are kept with the settings, for each account apart.</summary>
    public static List<Paiement> Ouverts =>
    [
        .. (Json.TryParse(Memoire.Reglages.GetString(Cle)) as JsonMap ?? [])
            .Select(ouvert => Recu(ouvert.Key, ouvert.Value as string ?? "")),
    ];

    // The public id is drawn by chance, so that it also tells one server from another.
    private static string Cle => $"magasin_transactions_{ModelJoueur.IDJPublic}";

    public void Demarrer(IEnumerable<string> consommables, IEcouteurDuMagasin ecouteur)
    {
        var tarif = Donnees.Lire<JsonMap>("store");
        // Only ids with a price are kept, and repeats are dropped because ToDictionary throws on a
        // duplicate key.
        centimes = consommables.Where(tarif.ContainsKey).Distinct().ToDictionary(produit => produit, produit => tarif.GetInt(produit));
        if (!ModelPaiements.magasin_fictif || centimes.Count == 0)
        {
            ecouteur.OnInitializeFailed(ModelPaiements.magasin_fictif ? PanneDeMagasin.SansProduits : PanneDeMagasin.NeVendPas);
            return;
        }

        this.ecouteur = ecouteur;
        ecouteur.OnInitialized(this);
        // Comes after OnInitialized, because the listener needs the store it receives there to
        // finish a payment. Ouverts builds a new list, so finishing one during the loop does not
        // disturb it.
        Ouverts.ForEach(Remettre);
    }

    public void Acheter(string produit)
    {
        if (Ouverts.Find(ouvert => ouvert.Produit == produit) is { } precedent)
        {
            ecouteur?.OnPurchaseFailed(precedent, EchecDAchat.Doublon);
            return;
        }

        // The price lookup throws for an id that has none, so callers must pass one from Produits.
        question = new(
            Textes.MagasinFictifTitre,
            Textes.MagasinFictifQuestion.Avec("prix", Decrire(produit, centimes[produit] / 100m).Prix),
            Textes.MagasinFictifPrendre, () => Payer(produit), Textes.Annuler, Annuler, SansReponse: Annuler);
        NativeDialogs.Demander(question);
    }

    public void Abandonner()
    {
        if (question is not null) NativeDialogs.Retirer(question);
    }

    public void Terminer(Paiement paiement) => Garder(Ouverts.Where(ouvert => ouvert != paiement));

    private static Paiement Recu(string produit, string transaction) => new(produit, transaction, RecuFictif.Pour(produit, transaction));

    private static ProduitBoutique Decrire(string produit, decimal montant)
    {
        // 499 cents arrive as 4.99 and give 4 and "99"; 505 give 5 and "05".
        var euros = Textes.PrixEnEuros.Avec("euros", (long)montant).Avec("centimes", FormattableString.Invariant($"{montant % 1 * 100:00}"));
        return new(produit, euros, Textes.MagasinFictifTitre, Description: "", devise, montant);
    }

    private static void Garder(IEnumerable<Paiement> ouverts)
    {
        // One entry per product: Acheter turns a duplicate away first, since ToDictionary would
        // throw on it. The receipt is not saved, as Recu rebuilds it from the product and the
        // transaction.
        Memoire.Reglages.Set(Cle, Json.Write(ouverts.ToDictionary(ouvert => ouvert.Produit, ouvert => ouvert.Transaction)));
        Memoire.Reglages.Save();
    }

    private void Annuler() => ecouteur?.OnPurchaseFailed(null, EchecDAchat.Annule);

    private void Payer(string produit)
    {
        var paiement = Recu(produit, $"{Guid.NewGuid():N}");
        // Saved before it is handed over, so the payment survives if the game stops in between.
        Garder([.. Ouverts, paiement]);
        Remettre(paiement);
    }

    private void Remettre(Paiement paiement)
    {
        if (ecouteur?.ProcessPurchase(paiement) == true) Terminer(paiement);
    }
}
