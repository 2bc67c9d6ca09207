/*
 * Lists the boosters the player owns, each with a button to use it, under a line on the boost now
 * running. Ecrire rewrites that line at every refresh but rebuilds the rows only when the stock
 * differs from montres. Utiliser sends the request, and Conclure refreshes the sheet with the
 * answer.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Island;

public sealed class FicheMesBoosters : FicheDeLIle<FicheMesBoosters>
{
    private readonly Label enCours = Typo.Brun().SurUneLigne(Theme.LargeurContenu);
    private readonly Column caisse = new(12);
    private List<int>? montres;

    public FicheMesBoosters() : base(Textes.MesBoosters) => Corps.Avec(enCours, caisse);

    public static void AfficherFicheMesBoosters() => Ouvrir();

    protected override void Ecrire()
    {
        var boost = Textes.BoostEnCours.Avec("nb", ModelIleAuxChampis.BoostActu);
        // A boost of 1 or less counts as none.
        if (ModelIleAuxChampis.BoostActu <= 1) enCours.Figer(Textes.AucunBoostEnCours);
        else enCours.Decompter(ModelIleAuxChampis.EcheanceBoost, reste => boost.Avec("temps", CompteARebours.Duree(reste)), Rafraichir);

        // Rows that are built anew would lose a click that has just begun.
        if (montres?.SequenceEqual(ModelIleAuxChampis.ListeBoosters) == true) return;

        // A copy, because the list itself would always equal itself and hide changes made in
        // place.
        montres = [.. ModelIleAuxChampis.ListeBoosters];
        caisse.Vider();
        // Index comes before Where, so numero stays the offer's number: a stock of 0, 2, 1 gives
        // rows for 1 and 2.
        foreach (var (numero, nombre) in montres.Index().Where(booster => booster.Item > 0))
        {
            var utiliser = new Bouton(Textes.UtiliserCeBooster, Teinte.Bleu, () => Utiliser(numero), 260, 108);
            caisse.Add(new LigneDeBooster(ParamsBoutique.GetOffreBooster(numero), utiliser) { Possedes = nombre });
        }

        if (caisse.Children.Count == 0) caisse.Add(Etats.Vide(Textes.AucunBooster));
    }

    private void Utiliser(int numero) => ActionsZonesProduction.ActiverBooster(numero, retour =>
    {
        Log.Write($"retour Use boost {retour}");
        Conclure(retour == RetourActiverBooster.erreur ? Textes.IleRefus : null);
        if (!IsDestroyed && retour == RetourActiverBooster.OK) SoundManager.CallSound(_IDSon.BonusNectar);
    });
}
