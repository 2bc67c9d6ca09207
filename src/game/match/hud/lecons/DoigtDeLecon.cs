/*
 * Animates the lesson's hand from the state of the tutorial, read anew at each update. While a
 * spell is being handed out, Taper makes it tap a mushroom; otherwise Porter plays a timed round
 * in which it carries a ghost of the card to its lane. Both use the same clock, which restarts
 * when the card shown changes.
 */
using Pellomar.Game.Match.Flow;

namespace Pellomar.Game.Match.Hud;

/// <summary>The pointing hand of the lessons: it taps a mushroom, or takes a card and carries it to its place, over and over.</summary>
public sealed class DoigtDeLecon(MainDuJoueur main, IReadOnlyList<Element> champis) : Component
{
    /// <summary>Seconds of one round: it presses the card, carries it, lets go, and stays away for a moment.</summary>
    private const float presse = 1.05f, porte = 0.65f, lache = 0.3f, absent = 0.9f;

    private readonly Image doigt = Doigt();
    private readonly Stack fantome = new("fantome") { Active = false };
    /// <summary>
    /// Counts from 1 as TutoMain.id does; 0 means that no card is shown.
    /// </summary>
    private int montree;
    private float temps;

    private bool Muet => MyrtilleBordure.open || TutoMyrtilleParlante.Replique is not null || main.MovingCard || !main.PeutJouer;

    /// <summary>Its place is the tip of its finger.</summary>
    public static Image Doigt() => new("ui/doigt", "doigt") { Size = new(110, 132), Pivot = new(0.3f, 0.95f) };

    public static Element Creer(MainDuJoueur main, IReadOnlyList<Element> champis)
    {
        var vue = new DoigtDeLecon(main, champis);
        return new Element("doigt") { IsOutOfReach = true, Contents = { vue.fantome, vue.doigt, vue } }.FillParent();
    }

    protected override void OnUpdate()
    {
        var carte = Muet || SlotSpell.handing ? 0 : TutoMain.id;
        temps = carte == montree ? temps + Time.Delta : 0;
        montree = carte;
        fantome.Active = false;
        doigt.Active = carte > 0 || (SlotSpell.handing && !Muet);
        // Card 3 is place 2 in the hand. The remainder repeats the round every 1.05 + 0.65 + 0.3 +
        // 0.9 = 2.9 seconds.
        if (carte > 0) Porter(carte - 1, temps % (presse + porte + lache + absent));
        else if (doigt.Active) Taper(champis[GestionSpells.Slot1!.MainTuto ? 0 : 1]);
    }

    /// <summary>
    /// Swings between 1.05 and 0.9, one press in about 0.52 seconds, so the pressing phase holds
    /// two.
    /// </summary>
    private static float Tape(float t) => 1.05f - 0.15f * MathF.Abs(MathF.Sin(t * 6));

    private void Taper(Element champi)
    {
        doigt.Position = Owner.ToLocal(champi.WorldPosition) + new Vector2(-22, 0);
        doigt.Rotation = -80;
        doigt.Scale = new(Tape(temps));
        doigt.Alpha = 1;
    }

    private void Porter(int place, float t)
    {
        var voie = TutoMain.isHelicoTuto ? ReglesDeDepot.VoieAdverse : ReglesDeDepot.SaVoie;
        var depart = Owner.ToLocal(main.Owner.ToWorld(main.Place(place)));
        var but = ((Element)Owner).Devant(SurLeTerrain.Place(voie, TutoMain.GetPosMain) + new Vector2(0, 0.5f));
        // Stays 0 while pressing and 1 after arrival. At t = 1.375 it is (1.375 - 1.05) / 0.65 =
        // 0.5, halfway.
        var chemin = Ease.InOutQuad[Math.Clamp((t - presse) / porte, 0, 1)];
        doigt.Position = Vector2.Lerp(depart, but, chemin);
        doigt.Rotation = 0;
        doigt.Scale = new(t < presse ? Tape(t) : 0.9f);
        // Fades in during the first 0.1 second and out from 1.7 to 2.0, then stays at 0 until the
        // round ends.
        doigt.Alpha = Math.Min(t / 0.1f, 1 - Math.Clamp((t - presse - porte) / lache, 0, 1));
        // OnUpdate has already switched the ghost off, so it stays hidden until the card is
        // lifted.
        if (t < presse) return;

        // The ghost is redrawn only when the place holds another stack.
        if (fantome.monStack != MesStacks.Main[place]) fantome.Montrer(MesStacks.Main[place]);
        fantome.Active = true;
        fantome.Position = doigt.Position + new Vector2(0, 34 * chemin);
        fantome.Scale = new(1 - 0.45f * chemin);
        fantome.Look.Alpha = 0.85f * doigt.Alpha;
    }
}
