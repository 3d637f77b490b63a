namespace LumoGame;

public enum CameraViewPortType { CameraViewPortTypeDressUp = 0, CameraViewPortRoom = 8 }
