namespace Pellomar.Game.Match.Fight;

// Fighters that it treats alike, by the numbers of their cards.
public static partial class AI_brain
{
    /// <summary>Worth striking first.</summary>
    public static bool isCiblePrio(int num) =>
        num is FruitNom.Myrtille or FruitNom.Mamanraisin or FruitNom.Framboisesexy or FruitNom.Papacassis or FruitNom.MyrtilleAnge
            or FruitNom.PommeverteZeus or FruitNom.Pechecerfvolant or FruitNom.Pechedeltaplane or FruitNom.Pommerougebombe
            or FruitNom.Poirecosmonaute or FruitNom.ShamanVortex or FruitNom.Polymorphe or FruitNom.Mignon or FruitNom.bebeExplo;

    /// <summary>Dangerous for those who strike with their hands.</summary>
    public static bool haveToStayFar(int num) =>
        num is FruitNom.Orangegivr or FruitNom.Abrico or FruitNom.Pommerougebombe or FruitNom.Abricotvolant or FruitNom.Pastequeboxeur
            or FruitNom.ShamanVortex or FruitNom.BananeSlip or FruitNom.PasMignon or FruitNom.bebeExplo;

    /// <summary>Strikes that carry a power.</summary>
    public static bool isTapeurAvecPouvoir(int num) =>
        num is FruitNom.Orangegivr or FruitNom.Citrongivr or FruitNom.Cerisesol or FruitNom.Figuecollante or FruitNom.Abrico
            or FruitNom.Doublecerisesvolantes or FruitNom.Abricotmagicienelectrique or FruitNom.Abricotvolant or FruitNom.Supercerise;

    /// <summary>Too small for a lightning.</summary>
    public static bool isNotForZeus(int num) => num is FruitNom.Raisinstrois or FruitNom.Cassiscinq or FruitNom.raisindz or FruitNom.cassisdz;
}
