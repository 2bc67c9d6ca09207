namespace Pellomar.Game;

public static class TutoPopUp
{
    public static void sCallPopUpTP() { }
}
